#include "core/PoolObjectDataType.h"

#define POOL_OBJECT(type, entry, path) const PoolObjectDataType PoolObjectDataType::entry{PoolObjectType::type, #type, "Prefabs/Items/" path};
POOL_OBJECTS(POOL_OBJECT)
#undef POOL_OBJECT

#define POOL_OBJECT(type, entry, path) &entry,
const decltype(PoolObjectDataType::ALL) PoolObjectDataType::ALL{POOL_OBJECTS(POOL_OBJECT)};
#undef POOL_OBJECT
