#pragma once

#include "Components/Standard/TUITab.h"
#include "Logics/Tavern/TMoras.h"
#include "Processors/Game/Lobby/Common/Previews/TProcessorWindowRecruit.h"
#include "Processors/Game/Lobby/Common/THeroCards.h"
#include "Processors/Game/Lobby/Common/TProcessorLobbyPlate.h"
#include "Processors/Game/Lobby/Common/TUIMoney.h"
#include "Processors/Game/Lobby/Heroes/Tavern/TTavernWindows.h"

#include <deque>

// The tavern. Its guests play a guessing game against the player for souls, and join him for them.
class TProcessorTavern : public TProcessorLobbyPlate {
public:
    void Construct(TUIComponent* parent, TLobbyParameters* parameters);
    void Unmount() override;
    void LogicsPerform() override;
    void ChatOptionsSetup(TChatOptions& options) override;

protected:
    void PacketRegisterRoutines() override;
    void SkinDispatch(const Skin& skin) override;
    void MountPerform(ByteBuffer& arguments) override;
    void Enter(ByteBuffer& reply) override;

private:
    enum : quint8 {
        MoraMode_Normal,
        MoraMode_Advance,
        MoraMode_Ten,
        MoraMode_TenWin,
        MoraMode_Violent,
        MoraMode_Count
    };
    static constexpr int CAPACITY_Souls = 4, CAPACITY_Log = 5;
    static constexpr quint32 SOULTYPE_First = 3;
    struct TResult {
        quint32 HeroId = 0; // the guest; 0: he has been shown
        TMoraSoul Award;
        bool IsWin = false;
        quint32 ReturnMoney = 0;
    };

    void EnterTavern();
    void ReadMoras(TPacket& packet) { ReadMoras(packet.Data()); }
    void ReadMoras(ByteBuffer& data);
    // Its rooms are the rows of Tavern_Grade: who is in them, what a game costs there, and who may come in.
    Ptr<TTavernGrade> Room() const { return FRooms.value(FRoom->TabIndex()); }
    QString WhyClosed(const TTavernGrade& room) const; // to the player; empty: it isn't
    void ShowRoom();
    void RoomOnSwitch();
    Ptr<TTavernPayConfig> PriceOf(int mode) const;
    void UpdateGuests();
    void EnterMora();
    void ButtonOnBack();
    void TurnBackHeroList();
    void EnableWindowTavern(bool on);
    void UpdatePublicBox();
    void SoulsOnTold();
    void AddSouls(quint32 soulType, qint64 count);
    void TakeSoulsOfCharacter(quint32 soulType);

    void QueueResult(const TMoraPacket& mora, bool withGuest);
    void ShowResult();
    void AddReport(quint32 moraType, const TMoraSoul& souls);
    void UpdateLog();

    void ButtonOnMode(const Event& event);
    void GuestOnRecruit(quint32 guest);
    void GuestOnPlay(quint32 guest);
    void ButtonOnTown() { BackTownDialog(); }
    void ButtonOnChangeCard();
    void BuyCards(const TExchangeExpCard& card, quint32 count);
    void ButtonOnChangeSoul();

    void PacketPerform_SC_TavernMora(TPacket& packet);
    void PacketPerform_SC_TavernNormalMora(TPacket& packet);
    void PacketPerform_SC_OneKeyViolentRet(TPacket& packet);
    void PacketPerform_SC_ReportListRet(TPacket& packet);
    void PacketPerform_SC_TavernRecruit(TPacket& packet);
    void PacketPerform_SC_ChangeSoul(TPacket& packet);

    bool FIsShown = false;
    qint32 FStartPage = 0; // a room, counted from 1; it waits until he is in
    TMoras FMoras;         // a game that is under way
    std::deque<TResult> FResults;
    qint32 FEffDelayReferenceTick = 0;
    qsizetype FEffectCount = 0; // of the last reply
    bool FIsTip = false;        // a batch shows: its end comes into the log
    quint32 FTempMoraType = 0;
    QMap<quint32, quint32> FTempSouls;            // that it brings, by their kind
    std::array<quint32, CAPACITY_Souls> FSouls{}; // as they show: a game's come one by one
    bool FSoulsAreTold = false;                   // the server says how many the character has

    QList<TTavernGrade*> FRooms;
    Ref<TUITab> FRoom;
    qint32 FShownRoom = 0;
    Ref<THeroCards> FHeroList, FMora;
    QHash<quint32, QString> FWords; // of those who have played
    Ptr<DisplayContainer> FGeneralBox, FMoraBox;
    Ref<TProcessorWindowRecruit> FRecruit;
    Ref<TProcessorWindowChangeCard> FChangeCard;
    Ref<TProcessorWindowChangeSoul> FChangeSoul;
    Ref<TUIMoney> FMoney;
    Ptr<TextField> FSoulTexts[CAPACITY_Souls], FLog[CAPACITY_Log];
    TUIButton FModes[MoraMode_Count];
    Ptr<TextField> FPrices[MoraMode_Count], FTip;
};
