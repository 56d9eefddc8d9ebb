#pragma once
#include "protocol/BaseRequest.h"

// Tests whether the server answers at all.
struct TestResponse : BaseResponse
{
    int status = 0;
    static const RecordFields& Fields();
};

struct TestRequest : ApiRequest<TestResponse, ApiMethod::TEST>
{
    QString GetPath() const override { return "status/200"; }
};
