#pragma once
#include <QByteArray>
#include <QJsonObject>
#include <QString>

// Packs a content bundle: avatars, covers, category_icons, emotes, reactions, offers or promos. Returns an empty array
// if a picture can't be drawn, or if the bundle grows too large.
//
// A bundle is one CBOR map. Each entry is one of these, and its CBOR type tells which:
//   byte string   a picture, as PNG;
//   array         a list: names of pictures in the same bundle, colours ("#RRGGBB"), or lists again;
//   map           a view: a few layers, some of them moving.
//
// What a client finds under which name (N is the catalogue's id):
//   avatars          avatar_N (picture), PremiumAvatar_N (view)
//   covers           cover_N (picture), PremiumCover_N (view)
//   category_icons   categoryIconSprites, categoryColors (lists, by bundle_index)
//   emotes           emotePacks (list of lists; pack N is element N - 1)
//   reactions        sticker_N (picture)
//   offers, promos   NAME_offer_button, NAME_offer_shopitem, NAME_offer_popup (views; NAME is the product's template)
// Premium avatars and covers have a still picture too, for places that show many at once.
//
// A view:
//   size     [width, height]; a client scales the whole view to the place it has
//   face, rim   colours of the tile under an offer; absent in avatars and covers
//   layout   only in a NAME_offer_shopitem: "combined" is the card that sells several products, else it is absent
//   layers   list, from the back to the front
// The picture of an offer's card stands in its upper right part, above the price; the view of a popup is the picture over its
// texts. In a cover only the middle band moves (y 66 to 226), so a place that is less high may cut off the rest.
//
// A layer shows a picture or a text, and never leaves the view, so that nothing has to be clipped:
//   picture  name of a picture in the same bundle
//   text     key of a localised text, with color ("#RRGGBB") and font (size of its letters)
//   place    [x, y] of the layer's middle; x runs to the right and y downwards from the view's upper left corner
//   size     [width, height]
//   angle    degrees clockwise, 0 when absent
//   opacity  0 to 1, 1 when absent
//   motion   the movement that the layer repeats without end; absent for a layer that rests. With p running from 0 to 1 in `time`
//            seconds, beginning at `start` (0 when absent), and wave = sin(360° p), the layer is:
//              turn      rotated by a further 360° p
//              sway      rotated by a further `amount` degrees × wave
//              float     moved up by `amount` × wave
//              slide     moved to the right by `amount` × wave
//              orbit     moved to the right by `amount` × cos(360° p) and down by `amount` × wave
//              pulse     scaled by 1 + `amount` × wave
//              twinkle   drawn with its opacity times 1 - `amount` × (1 + wave) / 2
QByteArray PackBundle(const QString& type, const QJsonObject& entries, const QString& dataFolder);

// Limits of a bundle, which the tests check. A client refuses a bundle that exceeds them.
namespace BundleLimit {
constexpr int BYTES = 4 * 1024 * 1024;
constexpr int ENTRIES = 100;
constexpr int PICTURE_SIDE = 1024;
constexpr int LAYERS = 12;
}
