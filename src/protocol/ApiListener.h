#pragma once
#include <memory>

enum class ApiMethod;
struct BaseResponse;

// Hears how each HTTP request ends; see ApiManager.
class ApiListener
{
public:
    virtual ~ApiListener() = default;
    virtual void OnApiResponseReceive(ApiMethod /*method*/, const std::shared_ptr<BaseResponse>& /*baseResponse*/, bool /*isSuccess*/) {}
};
