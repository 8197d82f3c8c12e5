#pragma once

#include "Components/Standard/TUIButton.h"
#include "Platform/Display/TextField.h"

class TUIComponent;
class TUIWindowPromptFrame;

// A level that grows with the items that the player feeds it: its texts, its bar, and the button that asks how many.
//
//     FFeeding = Create<TUIFeeding>(Parent(), item, TUIFeeding::TParts{…});
//     FFeeding->OnFeed = Bind<&TProcessorEmblem::RequestUpgrade>(this);
//     FFeeding->Show(*row, experience);
class TUIFeeding : public Object {
public:
    struct TParts {
        Ptr<TextField> Level, Exp, Count; // Count: the items that he has
        DisplayNode* Mask = nullptr;      // of the bar
        TUIButton Upgrade;
    };
    std::function<void(qint32 count)> OnFeed;
    std::function<void(const QString& text)> OnEffectText;

    void Construct(TUIComponent* parent, quint32 item, const TParts& parts);
    // The row of the level, and all that was ever fed.
    template <class Row> void Show(const Row& row, qint32 experience) {
        Show(row.Class, row.Classlevel, experience - row.AllExp, row.NeedExp);
    }
    void Hide(); // the question

private:
    void Show(qint32 stage, qint32 level, qint32 experience, qint32 needed);
    quint32 Owned() const;
    void UpgradeOnClick();

    quint32 FItem = 0;
    TParts FParts;
    TUIWindowPromptFrame* FPrompt = nullptr;
};
