/*
 * Shows another player's heroes, a single item or a hero's description on request, and keeps the
 * client's clock in step with the server's. For a player, the request is mounted with his
 * identifiers, MountPerform asks the server, and the answer fills FHeros and FPlayer, which
 * ShowPlayer gives to the window once its looks are there. Items and descriptions go to the
 * overlay FInfor instead. LogicsPerform asks for the time again when it is due and tells the lobby
 * when a new day begins.
 */
#include "Processors/Game/Lobby/Shell/Inspector/TProcessorInspector.h"

#include "Foundation/Network/TNetworkCore.h"
#include "Foundation/Resources/TResourcesCore.h"
#include "Foundation/Timing/TTimingCore.h"
#include "Foundation/Utilities/TSensitiveWord.h"
#include "Foundation/Utilities/TUtilityString.h"
#include "Logics/DatebaseVO/VO/EquipRows.h"
#include "Logics/DatebaseVO/VO/ItemRows.h"
#include "Logics/DatebaseVO/VO/TalentRows.h"
#include "Logics/DatebaseVO/VO/TextRows.h"
#include "Logics/Streamization/Characters/TUnstreamizerCharacter.h"
#include "Logics/Streamization/Inventories/TUnstreamizerInventoryReference.h"
#include "Platform/Device.h"
#include "Platform/Display/Stage.h"
#include "Processors/Game/Lobby/Common/LobbyNews.h"
#include "Processors/Game/Lobby/Growth/BloodFete/BloodFetePackets.h"
#include "Processors/Game/Lobby/Heroes/TongLing/TongLingPackets.h"
#include "Processors/Game/Lobby/Shell/Chat/TProcessorChat.h"
#include "Processors/Game/Lobby/Social/Married/TMarriedModel.h"
#include "Resources/Constants/CONST_INSPECTOR.h"
#include "Resources/Constants/CONST_MODULES.h"
#include "Resources/Constants/CONST_SYSTEMLANGUAGE.h"
#include "Resources/Strings/STRING_COMMON.h"
#include "Resources/Strings/STRING_LOADING.h"

using namespace CONST_NETWORK;

namespace {
constexpr quint32 RESOURCESID_Swf_Inspector = 0x21000001;
constexpr qint64 SECONDS_Day = 24 * 60 * 60, SECONDS_AfterMidnight = 10; // by then it is a new day at the server, too
} // namespace

void TProcessorInspector::Construct(TUIComponent* parent, TLobbyParameters* parameters) {
    TProcessorLobbyWindows::Construct(parent, parameters);
    SetVisible(true); // beside what is open; its looks come and go
    SetUIModuleID(CONST_MODULES::MODULE_HeroInfo);
    SetLooks(RESOURCESID_Swf_Inspector, u"MC_HeroInfor"_s);
    FInfor = Create<TOverlayers>(parent, ModuleID());
    Stage::Main().On<&TProcessorInspector::StageOnUp>(Pointer::Up, this);
    // Without parameters there is nowhere to offer the three requests to the rest of the lobby.
    if (!parameters) return;
    parameters->OnRequestShowHero = Bind<&TProcessorInspector::RequestShowHero>(this);
    parameters->OnRequestInventoryInfor = Bind<&TProcessorInspector::RequestInventoryInfor>(this);
    parameters->OnRequestShowHeroDescription = Bind<&TProcessorInspector::RequestShowHeroDescription>(this);
}

void TProcessorInspector::PacketRegisterRoutines() {
    TProcessorLobbyWindows::PacketRegisterRoutines();
    FPacketRoutines.Register<&TProcessorInspector::PerformPacket_SC_Heros_CharInfoRet>(
        PACKETID_SC_Inspector_CharInfoRet, this);
    FPacketRoutines.Register<&TProcessorInspector::PerformPacket_SC_CrossUser_Ret>(PACKETID_SC_CrossUser_Ret, this);
    FPacketRoutines.Register<&TProcessorInspector::PerformPacket_SC_CharInfoPVPRet>(
        PACKETID_SC_Inspector_CharInfoPVPRet, this);
    FPacketRoutines.Register<&TProcessorInspector::PerformPacket_SC_InventoryInforRet>(
        PACKETID_SC_Inspector_InventoryRet, this);
    FPacketRoutines.Register<&TProcessorInspector::PerformPacket_SC_QuertServerTimeRet>(
        PACKETID_SC_Inspector_QuertServerTimeRet, this);
}

void TProcessorInspector::ResourcesPerform_UIRequest() {
    // The words are loaded once; later requests find the rows there.
    if (AllRows<TMaskword>().isEmpty())
        SResourcesCore->ResourceBin()->LoadPrimary(CONST_DATEBASEVO::RESOURCEID_Maskword);
    TProcessorLobbyWindows::ResourcesPerform_UIRequest();
}

void TProcessorInspector::ResourcesPerform_UIDispatch() {
    for (const TMaskword* row : AllRows<TMaskword>()) SSensitiveWord->AddKey(row->Name);
    SSensitiveWord->Init();
    TProcessorLobbyWindows::ResourcesPerform_UIDispatch();
}

void TProcessorInspector::SkinDispatch(const Skin& skin) {
    skin.Button<&TProcessorInspector::HideWindow>(u"BTN_Close"_s);
    // The window's content exists only from here on. Methods that an early packet can reach
    // therefore test FClip or IsResourcesLoadCompleted() before they touch it.
    FHeroInfor = Create<TProcessorWindowHeroInfor>(this, &Overlayers(), ModuleID());
    FHeroInfor->UIDispatch(FClip);
    FHeroInfor->OnSkillShow = [this](quint32 hero) {
        HideWindow();
        Call(&TLobbyParameters::SkillShowTimeFunction, hero);
    };
    // Loading alone opens nothing; ShowPlayer makes the clip visible when there is a player to
    // show.
    HideWindow();
}

void TProcessorInspector::RequestShowHero(quint32 identifier0, quint32 identifier1) {
    // The identifiers wait in the arguments until the mount is performed. MountPerform reads them
    // in this same order.
    Mount(MountArguments(identifier0, identifier1));
}

void TProcessorInspector::MakeWay() {
    if (FClip) HideWindow();
}

void TProcessorInspector::MountPerform(ByteBuffer& arguments) {
    TProcessorLobbyWindows::MountPerform(arguments);
    // A mount without arguments comes from ShowHeros, whose data arrived before the looks. It
    // needs no new question, only the showing.
    if (!arguments.BytesAvailable()) return ShowPlayer();
    const auto identifier0 = arguments.Read<quint32>(), identifier1 = arguments.Read<quint32>();
    for (const quint32 request :
         {PACKETID_CS_Inspector_CharInfoReq, PACKETID_CS_TongLing_AllMsg_Rep, PACKETID_FBB_C2S_OthersHeros_Req})
        SNetworkCore->PacketSend(request, identifier0, identifier1);
}

void TProcessorInspector::ResourcesPerform_Idle() { // what is open beside it stays
    // Only a mount that still waits for its looks is called off, and only then is the player told.
    if (!MountWaits()) return;
    EffectGenerateText(STRING_LOADING::STRING_NotLoaded);
    MountCancel();
}

void TProcessorInspector::UpdataWindowHeroInfor(const TOthersBeasts& beasts) {
    // What comes while the window is closed or not yet loaded is dropped, not kept for later.
    if (!FClip || !FClip->Visible()) return;
    FHeroInfor->UpdateLittlePet(beasts.LittlePet);
    FHeroInfor->UpdateBeasts(beasts.Beasts);
}

void TProcessorInspector::UpdateOtheroPanel(const TOthersRelics& relics) {
    // Relics are matched to FHeros by the hero's identifier; those of a hero who isn't in it are
    // passed over.
    for (const TRelic& relic : relics.Relics)
        if (const auto hero = FHeros.GetHeroByIdentifier(relic.Hero)) hero->AddBloodFete(relic.Item());
    // The heroes above take their relics even before the looks are there; only the display has to
    // wait. A result other than 0 hides the relics.
    if (IsResourcesLoadCompleted()) FHeroInfor->SetShowsRelics(relics.Result == 0);
}

void TProcessorInspector::PerformPacket_SC_Heros_CharInfoRet(TPacket& packet) {
    // With a result other than 0 nothing more is read, and what is shown stays.
    if (packet.Data().Read<quint32>() == 0) ShowHeros(packet);
}

void TProcessorInspector::PerformPacket_SC_CrossUser_Ret(TPacket& packet) {
    // These 4 + 4 + 8 = 16 bytes aren't used, but they must be read to bring the buffer to the
    // name. This packet has no result in front.
    packet.Data().Read<qint32>(); // agent
    packet.Data().Read<qint32>(); // server
    packet.Data().Read<double>(); // user
    ShowHeros(packet);
    // The attributes follow in the same buffer, so this goes on where ShowHeros stopped. It also
    // needs the heroes which that has just read.
    PerformPacket_SC_CharInfoPVPRet(packet);
}

void TProcessorInspector::ShowHeros(TPacket& packet) {
    // The order is that of TInspectedHerosPacket: name, heroes, then the rest about the player.
    const QString name = TUtilityString::FetchUTF(packet.Data());
    TUnstreamizerCharacter().UnstreamizeHeros(packet.Data(), FHeros);
    FPlayer = ReadRecord<TInspectedPacket>(packet.Data());
    // The first hero stands for the player: he takes the player's name, and the quality that comes
    // in the record. With no heroes this is left out.
    if (const auto hero = FHeros.GetHeroByIndex(0)) {
        hero->Name = name;
        hero->Quality = FPlayer->Quality;
        // Without a row for the talent the hero keeps the texts that he has.
        if (const auto talent = FindRow<THeroTalent>(FPlayer->TalentID)) {
            hero->TalentName = talent->TalentName;
            hero->TalentDesc = talent->TalentDesc;
        }
    }
    // Otherwise the empty mount loads the looks and comes back to ShowPlayer through MountPerform.
    if (IsResourcesLoadCompleted()) ShowPlayer();
    else Mount(); // its looks may not have come the first time
}

void TProcessorInspector::ShowPlayer() {
    // Nothing has arrived since the last showing, so the window stays as it is.
    if (!FPlayer) return;
    // The exchange empties FPlayer, so each answer is shown once and a later mount can't open the
    // window with an old one.
    FHeroInfor->SetHeros(&FHeros, *std::exchange(FPlayer, {}));
    // An item or description still open makes room for the window, as ShowInventoryInfor hides the
    // window for an item.
    FInfor->Hide();
    FClip->SetVisible(true);
}

void TProcessorInspector::PerformPacket_SC_CharInfoPVPRet(TPacket& packet) {
    QList<TInspectedAttributesPacket> all;
    Counted<qint16>::Read(packet.Data(), all);
    for (const TInspectedAttributesPacket& attributes : all) {
        const auto hero = FHeros.GetHeroByIdentifier(attributes.Hero);
        // Attributes count only for heroes read before; others are skipped.
        if (!hero) continue;
        // The two lists may differ in length: of 20 values for a hero with 18 attributes the first
        // 18 are taken, and with 15 values his last three stay as they were.
        const qsizetype count = std::min(attributes.Values.size(), hero->BaseAttributesCopy().size());
        // Rates are percents by now, since the packet's Read has turned 0.125 into 12.5.
        for (qsizetype i = 0; i < count; ++i) hero->SetBaseAttributesCopyByIndex(quint32(i), attributes.Values[i]);
    }
    // The values are stored in any case; without looks there is only nothing to refresh yet.
    if (IsResourcesLoadCompleted()) FHeroInfor->UpdateHeroInformation();
}

// A piece that heroes wear has more to it than its template.
bool TProcessorInspector::CheckIfNeedGetDataFromSever(quint32 identifierTemplate) {
    // Two tables decide: an article counts if its major type is treasure, a piece of equipment by
    // merely having a row. An ID found in neither is shown from its template.
    const auto article = FindRow<TArticle>(identifierTemplate);
    return (article && article->MajorType == qint32(CONST_INVENTORY::CATEGORY_Treasure)) ||
           FindRow<TBaseEquip>(identifierTemplate);
}

void TProcessorInspector::RequestInventoryInfor(quint32 owner0, quint32 owner1, quint32 identifier0,
                                                quint32 identifier1, quint32 identifierTemplate) {
    // For a plain item the owner and the item's own identifiers don't matter, and no packet is
    // sent.
    if (!CheckIfNeedGetDataFromSever(identifierTemplate)) return ShowInventoryInfor(identifierTemplate);
    SNetworkCore->PacketSend(PACKETID_CS_Inspector_InventoryReq,
                             TInspectInventoryRequest{owner0, owner1, identifierTemplate, identifier0, identifier1});
}

void TProcessorInspector::ShowInventoryInfor(quint32 identifierTemplate) {
    TInventories items;
    TUnstreamizerInventoryReference().UnstreamizeGenerateInventoriesByIdentifiers(items, {identifierTemplate});
    // The window may not have been loaded yet; the overlay doesn't depend on it.
    if (FClip) HideWindow();
    FInfor->ShowItem(*items.GetInventoryByIndex(0));
}

void TProcessorInspector::PerformPacket_SC_InventoryInforRet(TPacket& packet) {
    ByteBuffer& data = packet.Data();
    // On success the item itself follows, with what belongs to this one piece.
    if (data.Read<quint32>() == 0) {
        TInventories items;
        TUnstreamizerInventories().Unstreamize(data, items);
        return FInfor->ShowItem(*items.GetInventoryByIndex(0));
    }
    // After a failure 2 + 1 + 4 + 4 = 11 bytes lie before the template's ID. They are read only to
    // get there, and the player sees at least what the template tells.
    data.Read<quint16>();
    data.Read<quint8>();
    data.Read<quint32>();
    data.Read<quint32>();
    ShowInventoryInfor(data.Read<quint32>());
}

void TProcessorInspector::RequestShowHeroDescription(quint32 identifier) {
    THeros heros;
    // The hero is made from his template alone, so no server is asked.
    TUnstreamizerCharacter().UnstreamizeGenerateHerosByIdentifiers(heros, {identifier});
    const THero& hero = *heros.GetHeroByIndex(0);
    THint hint;
    // The hint is HTML, so names and descriptions are escaped, or a "<" in them would begin a tag.
    // The six values go in with one call of arg: a "%3" inside a name then stays as it is, where
    // chained calls would replace it.
    hint.SetContent(u"<font color='%1'><b>%2</b></font><br>%3<br>%4<br><font color='#FFFFFF'>%5</font> %6"_s.arg(
        QString(CONST_COMMON::QUALITYCOLOR_INDEX_1[hero.Quality]), hero.Name.toHtmlEscaped(),
        QString(STRING_COMMON::TYPE_PROFESSIONS[hero.Profession]), hero.Assess.toHtmlEscaped(),
        hero.TalentName.toHtmlEscaped(), hero.TalentDesc.toHtmlEscaped()));
    FInfor->ShowHelp(hint);
}

void TProcessorInspector::UpdataServerTime() {
    // Both marks are set when the question goes out, not when the answer comes. Otherwise
    // LogicsPerform would ask again on each pass until then.
    FTickReference = quint32(STimingCore->TickCount());
    FTimeAsleep = Device::TimeAsleep();
    SNetworkCore->PacketSend(PACKETID_CS_Inspector_QuertServerTimeReq);
}

void TProcessorInspector::UpdateCharacterCheckAntiAddiction() {
    if (const auto chat = Feature<TProcessorChat>()) chat->ProcessorAntiAddiction();
    // From now on LogicsPerform may ask for the time.
    FIsInitialize = true;
}

void TProcessorInspector::LogicsPerform() {
    TProcessorLobbyWindows::LogicsPerform();
    // Unsigned, so it holds when the 32 bits run over: a reference of 4294967290 and a count of 10
    // give 16.
    const quint32 passed = quint32(STimingCore->TickCount()) - FTickReference;
    // Sleep is measured since the last question; enough of it asks at once, without waiting for
    // the interval to end.
    const bool slept = Device::TimeAsleep() - FTimeAsleep > CONST_INSPECTOR::SLEEP_Least;
    if (FIsInitialize && SNetworkCore->ConnectionVerify() &&
        (slept || passed > CONST_INSPECTOR::SYNCHRONIZE_SEVERY_TIME))
        UpdataServerTime();
    LookForNewDay();
}

void TProcessorInspector::LookForNewDay() { // the first one counts from when the server has told the time
    // Seconds in the server's time zone, so that the day changes at its midnight and not at the
    // player's.
    const qint64 now = qint64(STimingCore->GetServerTick()) - STimingCore->TimezoneOffset();
    // Counts whole days. With now = 172805, five seconds after midnight, 172795 / 86400 is still
    // 1; with 172810 it becomes 2.
    const qint64 today = (now - SECONDS_AfterMidnight) / SECONDS_Day;
    // The new day is stored in any case, so each change is told once. A last day of 0 means that
    // there is none to compare with.
    if (const qint64 last = std::exchange(FDay, today); last != 0 && last != today) SLobbyNews->Day.Tell();
}

void TProcessorInspector::PerformPacket_SC_QuertServerTimeRet(TPacket& packet) {
    if (packet.Data().Read<quint32>() == 0) {
        const auto time = ReadRecord<TServerTimePacket>(packet.Data());
        STimingCore->SetServerTime(time.ServerTime);
        STimingCore->SetServerStartTime(time.ServerStartTime);
        // LookForNewDay takes this offset off the server's time, so it has to come along with the
        // time itself.
        STimingCore->SetServerTimezoneOffset(time.TimezoneOffset);
        SMarriedModel->SetServerTime(time.ServerTime);
    }
    // Told after the clock is set, so that listeners read the new time. They are told after a
    // failure, too, with the clock left as it was.
    SLobbyNews->Time.Tell();
}
