/*
 * Shows the home that the model calls current, lists the friends' homes, and sends the player's
 * picking, renaming and buying to the server. An accepted request doesn't change the home here: it
 * makes the window ask for the home anew, and once the model has stored that and told UpdateUI,
 * HomeIsNew redraws. The friends' homes can be asked for only when the own one is known, which
 * FFriendsWait keeps track of. SkinDispatch creates the lists, the plots and the texts, so it has
 * to run before anything is drawn.
 */
#include "Processors/Game/Lobby/Social/Homeland/TProcessorHomeland.h"

#include "Logics/Characters/TCharacter.h"
#include "Logics/Characters/TFriendDigests.h"
#include "Logics/DatebaseVO/VO/TextRows.h"
#include "Logics/TLogicsCore.h"
#include "Processors/Game/Lobby/Social/Homeland/THomelandModel.h"
#include "Processors/Game/Lobby/Social/Married/TProcessorMarried.h"
#include "Processors/Game/Windows/TUtilityUIWindow.h"
#include "Resources/Constants/CONST_FEATUREKEYS.h"
#include "Resources/Constants/CONST_MODULES.h"
#include "Resources/Constants/CONST_SYSTEMLANGUAGE.h"
#include "Resources/Strings/STRING_HOMELAND.h"

using namespace CONST_CONFIGVALUE;
using namespace CONST_SYSTEMLANGUAGE;
using namespace STRING_HOMELAND;

namespace {
constexpr quint32 RESOURCE_Homeland = 0xF1000003;
// The limit is in characters, for the name editor; the code is the refusal of BuyLand after which
// the price is asked about again instead of closing the window.
constexpr quint32 LENGTH_Name = 14, ERRORCODE_PriceHasRisen = 104;
} // namespace

void TProcessorHomeland::Construct(TUIComponent* parent, TLobbyParameters* parameters) {
    TProcessorLobbyWindows::Construct(parent, parameters);
    SetUIModuleID(CONST_MODULES::MODULE_Homeland);
    SetLooks(RESOURCE_Homeland, u"MC_Homeland"_s);
    // Heard from construction on, so the news can arrive while the window is closed or has no skin
    // yet; HomeIsNew checks for that.
    SHomelandModel->UpdateUI.Hear<&TProcessorHomeland::HomeIsNew>(this);
    FQuestions.Hear(RingChange, [](qint32 experience) {
        // Without the own home there is nowhere to keep the experience; the full information
        // brings it later.
        if (!SHomelandModel->SelfHome) return;
        SHomelandModel->SelfHome->RingExp = experience;
        SHomelandModel->UpdateRingUI.Tell();
    });
}

void TProcessorHomeland::SkinDispatch(const Skin& skin) {
    using T = TProcessorHomeland;
    const Skin home = skin.In(u"MC_HomelandInfo"_s);
    home.Text(u"TF_LandName"_s, FLandName);
    home.Text(u"TF_Couple"_s, FCouple);
    home.Text(u"TF_Class"_s, FClass);
    home.Text(u"TF_Charm"_s, FCharm);
    home.Text(u"TF_Lands"_s, FLands);
    FCharmBar.SetResource(home.Clip(u"MC_Bar/MC_Mask"_s));
    home.Button<&T::ButtonOnRename>(u"BTN_Rename"_s, FRename);
    home.Button<&T::ButtonOnExtend>(u"BTN_Extend"_s, FExtend);
    home.Button<&T::ButtonOnBack>(u"BTN_Back"_s, FBack);
    home.Button<&T::ButtonOnClasses>(u"BTN_Classes"_s);
    home.Button<&T::ButtonOnMarried>(u"BTN_Married"_s);
    FFriends = Create<TUIList>(this, skin.In(u"MC_FriendInfo"_s), u"MC_Friend_"_s, u"MC_Page"_s);
    skin.Clip(u"MC_FriendInfo/MC_Empty"_s, FNoFriends);
    FLand = Create<TUILandInfo>(this, skin.Clip(u"MC_LandInfo"_s));
    FLand->OnPick = Bind<&T::Pick>(this);
    skin.Clip(u"MC_MarryList"_s, FClasses);
    FClassList = Create<TUIList>(this, skin.In(u"MC_MarryList"_s), u"MC_Class_"_s, u"MC_Page"_s);
    // Once is enough, since the classes come from a table and don't depend on the home that shows.
    ShowClasses();

    // It belongs to the parent and not to this window, which is why Unmount has to hide it
    // separately.
    FEditor = Create<TUIWindowEditorString>(Parent());
    FEditor->OnOK = [this](TUIWindowEditorString* editor) { Rename(editor->Value().trimmed()); };
    TUtilityUIWindow::SetupWindowEditorString(FEditor);
    FEditor->SetMaxChars(LENGTH_Name);
    FEditor->Centre();
    skin.Button<&T::ButtonOnPick>(u"BTN_Pick"_s);
    skin.Button<&T::ProcessorClose>(u"BTN_Close"_s);
    Overlayers().Tools_Help(skin.Button(u"BTN_Help"_s).Get(), HELPTIPS_70170112);
}

void TProcessorHomeland::MountPerform(ByteBuffer& arguments) {
    TProcessorLobbyWindows::MountPerform(arguments);
    FClasses->SetVisible(false);
    // Needed besides ButtonOnBack, which tells nothing when the own home was already the one
    // viewed.
    UpdateUI();
    ButtonOnBack();
}

void TProcessorHomeland::AskServer() {
    // On the first opening RequestFriends finds no own home yet and only marks itself as waiting;
    // the answer to this request lets HomeIsNew resume it.
    THomelandModel::PerformPacket_CS_InfoReq();
    RequestFriends();
}

void TProcessorHomeland::Unmount() {
    TProcessorLobbyWindows::Unmount();
    // The editor exists only once SkinDispatch has run.
    if (FEditor) FEditor->SetVisible(false);
}

void TProcessorHomeland::LogicsPerform() {
    TProcessorLobbyWindows::LogicsPerform();
    if (FClip && Visible()) FLand->LogicsPerform();
}

// ---- what shows

void TProcessorHomeland::HomeIsNew() {
    // Asks even while the window is closed. The condition also prevents a circle: the friends'
    // homes tell UpdateUI themselves when they arrive, and asking each time would never end.
    if (FFriendsWait) RequestFriends();
    if (FClip && Visible()) UpdateUI();
}

void TProcessorHomeland::UpdateUI() {
    UpdateHome();
    UpdateFriends();
    FLand->UpdateUI();
}

void TProcessorHomeland::UpdateHome() {
    const THome& home = SHomelandModel->CurrentHome();
    const bool own = SHomelandModel->Status() == THomelandModel::STATUS_Own;
    const auto level = THomelandModel::getMarryVOByExp(home.Charm);
    // On the last level this is that level itself, so the charm shown can exceed the goal beside
    // it. Below the first level there is none, and the charm stands alone.
    const auto next = level ? THomelandModel::getNextMarry(*level) : nullptr;
    FLandName->SetText(home.LandName);
    // Status 0 of the own home counts as not yet married, so the couple's line says that he is
    // alone although a Hostess may be given.
    const bool engaged = own && SHomelandModel->SelfHome && SHomelandModel->SelfHome->Status == 0;
    FCouple->SetText(home.Hostess.isEmpty() || engaged ? QString(STRING_Alone)
                                                       : FORMAT_Couple.Arg(home.Host, home.Hostess));
    FClass->SetText(level ? FORMAT_Class.Arg(level->Name, level->Stars) : QString());
    FCharm->SetText(next ? FORMAT_Charm.Arg(home.Charm, next->AllCharm) : QString::number(home.Charm));
    FCharmBar.Show(home.Charm, next ? next->AllCharm : 0);
    FLands->SetText(own ? FORMAT_Lands.Arg(home.Lands.size(), SHomelandModel->getExtendLand())
                        : QString::number(home.Lands.size()));
    // Renaming and buying apply to the own home only, so a guest gets the way back instead.
    for (TUIButton button : {FRename, FExtend}) button->SetVisible(own);
    FBack->SetVisible(!own);
}

void TProcessorHomeland::UpdateFriends() {
    // A rose counts here only if it is ripe and its plot has no Guest, that is, the key is 0, 0.
    const auto waits = [](const TLand& land) { return THomelandModel::IsRipe(land) && land.Guest == TFriendKey(); };
    FNoFriends->SetVisible(SHomelandModel->FriendInfos.isEmpty());
    FFriends->Show(SHomelandModel->FriendInfos, [=](const TUIList::Row& row, qsizetype, const TFriendHome& home) {
        row.Show(u"TF_LandName"_s, home.LandName);
        row.Show(u"TF_Couple"_s, home.Hostess.isEmpty() ? home.Host : FORMAT_Couple.Arg(home.Host, home.Hostess));
        row.Show(u"TF_Ripe"_s, FORMAT_Ripe.Arg(std::ranges::count_if(home.Lands, waits)));
        row.Button(u"BTN_Visit"_s, home.Friend != SHomelandModel->Viewed,
                   [guest = home.Friend] { SHomelandModel->goHomeland(guest); });
    });
}

void TProcessorHomeland::ShowClasses() {
    FClassList->Show(AllRows<TMarryClass>(), [](const TUIList::Row& row, qsizetype, const TMarryClass* each) {
        row.Show(u"TF_Name"_s, FORMAT_Class.Arg(each->Name, each->Stars));
        row.Show(u"TF_Desc"_s, each->Desc);
        row.Show(u"TF_Charm"_s, FORMAT_ClassCharm.Arg(each->AllCharm));
        row.Show(u"TF_Lands"_s, FORMAT_ClassLands.Arg(each->LandNum));
    });
}

// ---- what it asks the server

void TProcessorHomeland::RequestFriends() {
    const auto& own = SHomelandModel->SelfHome;
    // A home without plots counts as not known yet, so the next news tries again.
    FFriendsWait = !own || own->Lands.isEmpty();
    if (FFriendsWait) return;
    TFriendKeys friends;
    for (const auto& each : *SLogicsCore->Friends())
        if (const TFriendKey key = *each; key != own->User1 && key != own->User2) friends.Keys += key;
    if (!friends.Keys.isEmpty())
        FQuestions.Ask(FriendHomes, friends, [](const TFriendHomes& homes) { SHomelandModel->SetFriendInfos(homes); });
}

void TProcessorHomeland::RequestHome() {
    THomelandModel::PerformPacket_CS_InfoReq(); // what he does as a guest makes his own charm grow, too
    // All the friends' homes are fetched, not just the visited one, since SetFriendInfos replaces
    // the whole list.
    if (SHomelandModel->Status() == THomelandModel::STATUS_Friend) RequestFriends();
}

void TProcessorHomeland::Leave() { ProcessorClose(); }

void TProcessorHomeland::Pick(const TPickRoses& roses) {
    FQuestions.Once(PickRoses, roses, [this](const TPickedRoses& picked) {
        EffectGenerateText(FORMAT_Picked.Arg(picked.Roses, picked.Charm));
        RequestHome();
    });
}

void TProcessorHomeland::ButtonOnPick() {
    if (!FLand->pickAllRose()) EffectGenerateText(STRING_NothingRipe);
}

void TProcessorHomeland::ButtonOnRename() {
    FEditor->SetLabel(STRING_NewName);
    // The button shows only at the own home, so this text is the own home's name.
    FEditor->SetValue(FLandName->Text());
    FEditor->SetVisible(true);
}

void TProcessorHomeland::Rename(const QString& name) {
    // The editor's value arrives trimmed, so a name of mere spaces ends here, too.
    if (name.isEmpty()) return;
    FQuestions.Once(HomeRename, name, [] { THomelandModel::PerformPacket_CS_InfoReq(); }).Refused([this](quint32) {
        Leave();
    });
}

void TProcessorHomeland::ButtonOnExtend() {
    if (FQuestions.Waits(BuyLand)) return; // the next one costs more
    const auto prices = ConfigValueOrNone(Homeland_LandPrices).AsList();
    const qint32 bought = SHomelandModel->SelfHome ? SHomelandModel->SelfHome->BuyLand : 0;
    // The number of plots bought so far is the index of the next price: with prices 10, 20 and 30,
    // one bought plot makes the next cost 20, and after three there is none left.
    if (bought < 0 || bought >= prices.size()) return EffectGenerateText(STRING_NoMoreLand);
    TPurchase purchase{.Cost = prices[bought].ToInt()};
    purchase.Text = FORMAT_Extend.Arg(purchase.Cost);
    Pay(purchase, [=, this] {
        // The lambda holds the count for which the price was quoted. If it differs by now, that
        // price is out of date, and he is asked again with the new one.
        if (SHomelandModel->SelfHome && SHomelandModel->SelfHome->BuyLand != bought) // by the other one of the couple
            return ButtonOnExtend();
        FQuestions.Once(BuyLand, {}, [this] { RequestHome(); }).Refused([this](quint32 code) {
            code == ERRORCODE_PriceHasRisen ? ButtonOnExtend() : Leave(); // he has bought it in the same moment
        });
    });
}

// Passes his own key rather than 0, 0; Status takes either for the own home.
void TProcessorHomeland::ButtonOnBack() { SHomelandModel->goHomeland(*SLogicsCore->Character()); }
void TProcessorHomeland::ButtonOnMarried() { Open<TProcessorMarried>(); }
