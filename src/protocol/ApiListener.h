#pragma once
#include <memory>

enum class ApiMethod;
struct BaseResponse;

// What the HTTP client tells.
class ApiListener
{
public:
    virtual ~ApiListener() = default;
    virtual void OnApiResponseReceive(ApiMethod /*method*/, const std::shared_ptr<BaseResponse>& /*baseResponse*/, bool /*isSuccess*/) {}
};
