/*
 * Shows the chapters of one track and opens their stages or their boxes. It also hears the
 * server's list of chapters for the other windows: the answer is stored in the shared game state
 * first, then shown here and passed on to the stage window. FGlobalbossLevel picks the track and
 * goes along when a chapter is opened.
 */
#include "Processors/Game/Lobby/City/GlobalBoss/TProcessorGlobalbossChapter.h"

#include "Foundation/Network/TNetworkCore.h"
#include "Processors/Game/Lobby/City/GlobalBoss/TProcessorGlobalBoss.h"
#include "Resources/Strings/STRING_GLOBALBOSS.h"

using namespace STRING_GLOBALBOSS;

namespace {
constexpr double HEIGHT_Chapters = 380;
constexpr qsizetype CAPACITY_Pictures = 3;
} // namespace

void TProcessorGlobalbossChapter::Construct(TUIComponent* parent, TLobbyParameters* parameters) {
    TProcessorLobbyWindows::Construct(parent, parameters);
    SetLooks(TProcessorGlobalBoss::RESOURCEID_GlobalBoss, u"MC_globalbossChapter"_s);
    FAward = Create<TProcessorGlobalbossAward>(this, parameters);
    FQuestions.Hear(GlobalBossChapter, [this](const TGlobalbossChapters& chapters) {
        // Comes first, since ShowChapters reads the stored chain and not the packet.
        SUnstreamizerGlobalboss->ReadChapters(chapters);
        // The list exists only once the skin is dispatched; an answer before that is just stored,
        // and MountPerform shows it later.
        if (FChapters) ShowChapters();
        if (const auto stages = Feature<TProcessorGlobalBoss>()) stages->UpdateChapterReward();
    });
}

void TProcessorGlobalbossChapter::SkinDispatch(const Skin& skin) {
    FChapters = Create<TUIList>(this, skin.Clip(u"mc_list"_s), u"MC_globalbossChapterCell"_s, HEIGHT_Chapters);
    skin.Button<&TProcessorGlobalbossChapter::ButtonOnClose>(u"btn_close"_s);
}

void TProcessorGlobalbossChapter::MountPerform(ByteBuffer& arguments) {
    TProcessorLobbyWindows::MountPerform(arguments);
    // Without an argument the track of the last opening stays.
    if (arguments.BytesAvailable()) FGlobalbossLevel = arguments.Read<qint32>();
    ShowChapters();
}

void TProcessorGlobalbossChapter::AskServer() { SNetworkCore->PacketSend(GlobalBossChapter.Asks); }

void TProcessorGlobalbossChapter::Unmount() {
    TProcessorLobbyWindows::Unmount();
    FAward->Unmount();
}

void TProcessorGlobalbossChapter::ShowChapters() {
    QList<Ref<TGlobalbossChapter>> chapters;
    for (auto* chapter = TUnstreamizerGlobalboss::Chapters(FGlobalbossLevel)().Get(); chapter;
         chapter = chapter->Next.Get())
        chapters += chapter;
    FChapters->Show(chapters, [this](const TUIList::Row& row, qsizetype index, const Ref<TGlobalbossChapter>& chapter) {
        const auto award = chapter->DafubenAward();
        // Frames count from 1 and the pictures repeat: index 0, 1, 2, 3 gives frame 1, 2, 3, 1.
        row.Clip(u"MC_Picture"_s)->GoToAndStop(int(index % CAPACITY_Pictures) + 1);
        row.Show(u"TF_Name"_s, award ? award->Chaptername : QString());
        row.Show(u"TF_Stars"_s, FORMAT_Stars.Arg(chapter->starNum));
        // The boxes can be looked at even while the chapter is locked; only the button below
        // depends on unlock.
        row.Button(u"Btn_Award"_s, true, [this, id = chapter->Identity] { FAward->SetData(id); });
        const bool open = chapter->unlock != 0;
        row.Button(
            u"Btn_Open"_s, open, [this, id = chapter->Identity] { Open<TProcessorGlobalBoss>(id, FGlobalbossLevel); },
            open ? STRING_Enter : STRING_Locked);
    });
}

void TProcessorGlobalbossChapter::ButtonOnClose() {
    ProcessorClose();
    Open<TProcessorGlobalBoss>();
}
