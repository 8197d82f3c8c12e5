/*
 * The window switches between the seal tabs and the tower's views, and its handlers take the same
 * arguments as the callbacks of the panels. A panel reports a wish through a callback. Server
 * answers arrive through the Received overloads, and Refresh then brings what shows up to date.
 * FView, FCurTabIndex and FCurIndex hold where the player is.
 */
#pragma once

#include "Components/Standard/TEffectBaseGlow.h"
#include "Processors/Game/Lobby/Common/TProcessorLobbyWindows.h"
#include "Processors/Game/Lobby/Trials/Taboo/TTabooTowerPanels.h"

// The forbidden seals: heroes learn them, seals are made of others, and the taboo tower is where they are won.
class TPressorWindowTaboo : public TProcessorLobbyWindows {
public:
    void Construct(TUIComponent* parent, TLobbyParameters* parameters);
    void LogicsPerform() override;
    void UpdateRestCount() { Refresh(); } // the privilege may grant more attempts

protected:
    void PacketRegisterRoutines() override;
    void SkinDispatch(const Skin& skin) override;
    void MountPerform(ByteBuffer& arguments) override;

private:
    // VIEW_Count and TAB_Count size the arrays below, so a new entry goes before them; one placed
    // after would index past the end.
    enum TView : quint32 { VIEW_Tabs, VIEW_Tower, VIEW_Customs, VIEW_Change, VIEW_Log, VIEW_Inherit, VIEW_Count };
    enum TTab : qint32 { TAB_Practice, TAB_Synthesis, TAB_Backpack, TAB_Count };

    template <class T> T* Add(const QString& clip);
    void AddSeals(const Skin& tabs);
    void AddTower();
    void ShowView(TView view);
    void TabOnSwitch(qint32 tab);
    void Refresh(); // what shows
    void ButtonOnTower() { ShowView(VIEW_Tower); }

    // Seals.
    void Received(const QList<TTabooHeld>& bag);
    // The type of the argument picks the overload.
    void Received(const QList<TTabooLearned>& learned);
    void PacketPerform_Items(TPacket& packet);
    static QString SealHint(qint32 category, qint32 index);
    static QString EffectHint(qint32 category, qint32 index, bool complete, qint32 times);
    void SeeTaboo(qint32 index, qint32 category, quint32 hero);
    void MakeFun(quint32 seal);
    void BInheritFun(THero& from, THero& to, quint32 cost);

    // The tower.
    void Received(const TTabooTower& tower);
    void RequestTower();
    void CheckIcon();
    static QString RewardsHint(const QList<TDailyTaskReward>& rewards);
    void SevenScreenClick(qint32 index, const TTabooBattleConfig& chapter);
    void AddTimesCS();
    void FirebtnBack(quint32 stage);
    void AutoFightFun(quint32 chapter);
    void GetTongGuanReward(quint32 stage);

    Ref<TUITab> FUITab;
    TTabooPanel* FTabs[TAB_Count] = {};
    TTabooPanel* FViews[VIEW_Count] = {}; // but the tabs
    // These three are kept by their own type, because CurScreenindex, SetDate and SetValue aren't
    // members of TTabooPanel.
    TProcessorWindowCustoms* FTProcessorCustoms = nullptr;
    TProcessorWindowChange* FTProcessorChange = nullptr;
    TProcessorSeventhEveningLog* FTProcessorLog = nullptr;
    TView FView = VIEW_Tabs;
    qint32 FCurTabIndex = TAB_Practice, FCurIndex = 0; // and the stage whose guardian is chosen
    TEffectBaseGlow FEffectsBaseGlowBtn;
    Value FResetArr; // what more attempts cost
};
