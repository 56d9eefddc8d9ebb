#pragma once
#include "protocol/Params.h"

// One product of the shop.
struct VXProduct
{
    QString product_id;
    QString title;
    WireEnum<CurrencyType> currency;
    int cost = 0;
    QList<Reward> content;
    int discount = 0;                           // percent, shown as a badge if it is at least 1
    int item_index = 0;
    QString img_url;
    bool is_promo = false;
    WireEnum<ProductSectionType> section;       // of the shop
    int no_ads_duration = 0;                    // days
    QString desc;
    QString templateName;                       // of the offer's popup, row and button
    bool one_time_use = false;
    bool is_decoy = false;                      // a part of the combined offer, which the shop shows as one card

    bool IsBoughtBefore() const;
    void Check();
    static const RecordFields& Fields();
};

struct ProductContent
{
    int amount = 0;
    int item_id = 0;
    QString type;
    static const RecordFields& Fields();
};

struct ProductsData
{
    QList<VXProduct> products;
    int version = 0;
    static const RecordFields& Fields();
};
