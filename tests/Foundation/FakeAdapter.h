#pragma once

#include "Foundation/LoaderQueue/ILoaderAdapter.h"

// A download that goes as the test says.
class FakeAdapter : public ILoaderAdapter {
public:
    using ILoaderAdapter::TransferCompleted;
    using ILoaderAdapter::TransferFailed;
    using ILoaderAdapter::TransferProgress;

    int Begun = 0; // how many times

protected:
    void TransferBegin(const QString&) override { ++Begun; }
    void TransferEnd() override {}
};
