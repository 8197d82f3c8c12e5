#pragma once

#include "Processors/Game/Windows/TUIWindowConfirmation.h"

#include <QHash>

// Asks before something is done, until the player wants no more questions of that kind. One whose price has risen since
// is asked again. A purchase with gold has its own: TUIPurchase.
//
//     FConfirm->Ask(KIND_Wash, text, Bind<&TProcessorPet::RequestWash>(this));
class TUIConfirmOnce : public TUIWindowConfirmation {
public:
    void Perform_UIDispatch(); // its looks, in the middle of the stage
    void Ask(qint32 kind, const QString& question, std::function<void()> action, quint32 price = 0);

protected:
    void Accepted() override;

private:
    QHash<qint32, quint32> FUnasked; // the most that each kind may cost without a question
    std::function<void()> FAction;
    qint32 FKind = 0;
    quint32 FPrice = 0;
};
