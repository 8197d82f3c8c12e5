/*
 * Carries out the transfer steps of ILoaderAdapter with an HTTP request, and keeps its handle for
 * cancelling.
 */
#pragma once

#include "Foundation/LoaderQueue/ILoaderAdapter.h"
#include "Platform/Http.h"

// A download over HTTP.
class TURLLoaderAdapter : public ILoaderAdapter {
protected:
    void TransferBegin(const QString& url) override;
    void TransferEnd() override { Http::Cancel(FTransfer); }

private:
    void TransferOnDone(const Http::Answer& answer);

    Http::Handle FTransfer = 0;
};
