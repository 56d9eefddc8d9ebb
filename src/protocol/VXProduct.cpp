#include "protocol/VXProduct.h"
#include "protocol/ClientState.h"
#include "protocol/User.h"

// Stored copies carry some members a second time.
FIELDS(VXProduct, product_id, title, currency, cost, content, discount, item_index, img_url, is_promo, section, no_ads_duration, desc,
    Key("template", templateName), one_time_use, is_decoy, Stored("NoAdsDuration", no_ads_duration), Stored("Template", templateName),
    Stored("IsOneTimeUse", one_time_use), Stored("IsCombined", is_decoy), Stored("Desc", desc))
FIELDS(ProductContent, amount, item_id, type)
FIELDS(ProductsData, Key("Products", products), Key("Version", version))

void VXProduct::Check()
{
    // Without a template of its own, the id names it behind the 18 characters of the game's package name.
    if (templateName.isEmpty())
        templateName = product_id.mid(18);
}

bool VXProduct::IsBoughtBefore() const
{
    return ClientState::Current().GetMyUser().one_time_products.contains(product_id, Qt::CaseInsensitive);
}
