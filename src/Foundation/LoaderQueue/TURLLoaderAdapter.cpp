/*
 * Sends the address as an HTTP request and turns the answer into one of three ends: completed,
 * given up or failed.
 */
#include "Foundation/LoaderQueue/TURLLoaderAdapter.h"

void TURLLoaderAdapter::TransferBegin(const QString& url) {
    Http::Request request;
    request.Url = url;
    request.IdleTimeout = 0; // the queue sees to that
    request.OnProgress = Bind<&TURLLoaderAdapter::TransferProgress>(this);
    // Both ends share one handler, which tells them apart by the answer.
    request.OnDone = request.OnFailed = Bind<&TURLLoaderAdapter::TransferOnDone>(this);
    FTransfer = Http::Send(this, std::move(request));
}

void TURLLoaderAdapter::TransferOnDone(const Http::Answer& answer) {
    const bool absent = answer.Status == 403 || answer.Status == 404 || answer.Status == 410; // and will be
    if (answer.Ok()) TransferCompleted(answer.Body);
    else if (absent) GiveUp(answer.Message);
    else TransferFailed(answer.Message);
}
