#pragma once

#include "Processors/Game/Windows/TUIWindowConfirmation.h"

#include <QSet>

// Asks before something is done, until the player wants no more questions of that kind. A purchase with gold has its
// own: TUIPurchase.
//
//     FConfirm->Ask(KIND_Wash, text, Bind<&TProcessorPet::RequestWash>(this));
class TUIConfirmOnce : public TUIWindowConfirmation {
public:
    void Perform_UIDispatch(); // its looks, in the middle of the stage
    void Ask(qint32 kind, const QString& question, std::function<void()> action);

protected:
    void Accepted() override;

private:
    QSet<qint32> FAskedNoMore;
    std::function<void()> FAction;
    qint32 FKind = 0;
};
