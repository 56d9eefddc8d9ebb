#include "protocol/VXProduct.h"
#include "protocol/ClientState.h"
#include "protocol/User.h"

// Copies stored on the device hold some members a second time, under the key in Stored().
FIELDS(VXProduct, product_id, title, currency, cost, content, discount, item_index, img_url, is_promo, section, no_ads_duration, desc,
    Key("template", templateName), one_time_use, is_decoy, Stored("NoAdsDuration", no_ads_duration), Stored("Template", templateName),
    Stored("IsOneTimeUse", one_time_use), Stored("IsCombined", is_decoy), Stored("Desc", desc))
FIELDS(ProductContent, amount, item_id, type)
FIELDS(ProductsData, Key("Products", products), Key("Version", version))

void VXProduct::Check()
{
    // Without a template name of its own, a product is named by its id after the game's package name, which has 18 characters.
    if (templateName.isEmpty())
        templateName = product_id.mid(18);
}

bool VXProduct::IsBoughtBefore() const
{
    return ClientState::Current().GetMyUser().one_time_products.contains(product_id, Qt::CaseInsensitive);
}
