/*
 * Keeps one TRow per activity and leaves it to its owner, through ClickOk, what Ok does.
 */
#pragma once

#include "Processors/Game/Lobby/Guild/Guild/TGuildWindow.h"

// What the guild does together, and the buildings that serve it.
class TCompOrgCamp : public TGuildWindow {
public:
    // Must be set before Ok can be clicked, since calling an empty std::function throws.
    std::function<void(quint32 activity, quint32 status)> ClickOk;

    void Perform_UIDispatch(TimelineClip* clip) override;
    void UpdateUI() override;

private:
    struct TRow {
        quint32 Type = 0;
        Ptr<DisplayNode> Clip;
        Ptr<TextField> Level, State, Cost;
        TUIButton Ok, Upgrade;
    };
    quint32 TypeOf(const Event& event) const;
    void ButtonOkOnClick(const Event& event);
    void ButtonUpgradeOnClick(const Event& event);

    QList<TRow> FRows;
};
