/*
 * Declares the window's shared pieces: one tab control and one reward list that serve both kinds,
 * so switching the tab redraws the same list instead of showing another. Mounting, asking the
 * server and taking the answer are separate steps, and the data is reached through a static
 * accessor, not kept in a field here.
 */
#pragma once

#include "Components/Standard/TUIList.h"
#include "Components/Standard/TUITab.h"
#include "Logics/DatebaseVO/VO/Json/Rewards.h"
#include "Processors/Game/Lobby/Common/TProcessorLobbyWindows.h"

class TPlatformPrerogative;
struct TPlatformReward;
struct TPrerogativeData;

// What a membership of the player's platform pays him: rewards of two kinds, a tab each, for his level and for the
// year.
class TProcessorPrerogative : public TProcessorLobbyWindows {
public:
    static constexpr qint32 CAPACITY_Kinds = 2;

    void Construct(TUIComponent* parent, TLobbyParameters* parameters);
    void Unmount() override;

protected:
    void SkinDispatch(const Skin& skin) override;
    void MountPerform(ByteBuffer& arguments) override;
    void AskServer() override;
    bool ShortcutOpens(Object* context) override;

private:
    static TPlatformPrerogative& Data();
    void Data2Req();
    void Take(const TPrerogativeData& data);
    void Update();
    void ShowReward(const TUIList::Row& row, const TPlatformReward& reward);
    void GetReward(quint32 type, const QList<TFixedAward>& rewards);
    // The index of the tab is dropped: Update takes no argument and has to find out by itself
    // which kind is to be shown.
    void TabOnSwitch(qint32) { Update(); }
    void BecomeMemberOnClick();
    void YearMemberOnClick();
    void MemberDescOnClick();
    static void Go(const QString& address);

    Ref<TUITab> FTab;
    Ref<TUIList> FRewards;
    Ptr<TextField> FName, FLevel, FYear;
    TUIButton FBecome, FBecomeYear, FDesc;
};
