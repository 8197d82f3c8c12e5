#pragma once

#include "Components/Standard/TEffectBaseGlow.h"
#include "Foundation/UI/TUIComponent.h"
#include "Platform/Display/TimelineClip.h"

// A row of tabs over clips with the frames of a button: unselected, over, selected, disabled.
//
//     FTab = Create<TUITab>(this);
//     for (int i = 0; i < 3; ++i) FTab->SetTabByIndex(skin.Clip("BTN_Tab" + QString::number(i)), i);
//     FTab->OnSwitch = Bind<&TProcessorPet::TabOnSwitch>(this);
//
// What it is told of a tab that it doesn't have, it ignores.
class TUITab : public TUIComponent {
public:
    // A tab's frame is its state, too: a disabled one that is put on the unselected frame can be chosen again.
    enum : int {
        RENDERINGSTATE_UnSelect = 1,
        RENDERINGSTATE_Hovering,
        RENDERINGSTATE_Select,
        RENDERINGSTATE_Disabled,
    };

    std::function<void(qint32 index)> OnSwitch; // the player has picked another tab
    // The pointer, also over a disabled tab.
    std::function<void(qint32 index, bool enabled)> OnOver, OnOut;

    void SetTabByIndex(TimelineClip* tab, qint32 index);
    Ptr<TimelineClip> GetTabByIndex(qint32 index) const;
    qint32 Count() const { return qint32(FTabs.size()); }

    qint32 TabIndex() const { return FTabIndex; }
    void SetTabIndex(qint32 index);    // only the look: nobody is told
    void SwithTagManual(qint32 index); // as if the player had picked it; OnSwitch hears of the same one again, too
    void Reset() { SetTabIndex(0); }

    void SetTabCaptionByIndex(const QString& caption, qint32 index);
    void SetTabEnabledByIndex(qint32 index, bool enabled);
    void SetTabCanClickByIndex(qint32 index) { SetTabEnabledByIndex(index, true); }
    void SetTabShowByIndex(qint32 index);
    void SetTabHideByIndex(qint32 index);
    void SetTabHideByIndexCopy(qint32 index); // and shows all others

    // A tab that has something for the player glows.
    void SetFilterColor(quint32 color) { FFilterColor = color; }
    void StartTabShowGlowByIndex(qint32 index);
    void StopTabShowGlowByIndex(qint32 index);
    void StopGlow();

private:
    struct TTab {
        Ptr<TimelineClip> Clip;
        TEffectBaseGlow Glow;
    };
    qint32 IndexOf(const Event& event) const;
    bool EnabledByIndex(qint32 index) const;
    void Show(qint32 index, int state);
    void TabOnClick(Event& event);
    void TabOnOver(Event& event);
    void TabOnOut(Event& event);
    void FrameOnEnter();

    std::vector<TTab> FTabs;
    qint32 FTabIndex = 0;
    quint32 FFilterColor = 0xFFFF00;
};
