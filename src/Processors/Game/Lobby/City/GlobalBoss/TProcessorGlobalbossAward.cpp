/*
 * Lists the reward boxes of one chapter, with the stars that each needs and the items in it.
 * SetData picks the chapter and mounts the window, and MountPerform fills the list from the
 * chapter's award rows.
 */
#include "Processors/Game/Lobby/City/GlobalBoss/TProcessorGlobalbossAward.h"

#include "Logics/GlobalBoss/TGlobalboss.h"
#include "Processors/Game/Lobby/City/GlobalBoss/TProcessorGlobalBoss.h"
#include "Resources/Strings/STRING_GLOBALBOSS.h"

namespace {
constexpr double HEIGHT_Boxes = 300;
}

void TProcessorGlobalbossAward::Construct(TUIComponent* owner, TLobbyParameters* parameters) {
    TProcessorSubWindow::Construct(owner, parameters);
    SetLooks(TProcessorGlobalBoss::RESOURCEID_GlobalBoss, u"MC_globalbossAward"_s);
}

void TProcessorGlobalbossAward::SkinDispatch(const Skin& skin) {
    FBoxes = Create<TUIList>(this, skin.Clip(u"mc_list"_s), u"MC_globalbossAwardCell"_s, HEIGHT_Boxes);
    FBoxes->OnItemOver = [this](TInventory& item) { UIComponentsHintOnOver(item); };
    FBoxes->OnItemOut = [this] { UIComponentsHintOnOut(); };
    skin.Text(u"TF_Title"_s, FTitle);
    skin.Button<&TProcessorGlobalbossAward::ProcessorClose>(u"btn_close"_s);
}

void TProcessorGlobalbossAward::SetData(qint32 chapter) {
    // Has to be set before Mount, because MountPerform looks up the awards by it.
    FChapter = chapter;
    Mount();
}

void TProcessorGlobalbossAward::MountPerform(ByteBuffer& arguments) {
    TProcessorSubWindow::MountPerform(arguments);
    const auto awards = TGlobalbossChapter::DafubenAwardsOf(FChapter);
    // The title is taken from the first award row; a chapter without rows gets an empty title and
    // an empty list.
    FTitle->SetText(awards.isEmpty() ? QString() : awards[0]->Chaptername);
    FBoxes->Show(awards, [](const TUIList::Row& row, qsizetype, const TDafubenAward* award) {
        row.Show(u"TF_Name"_s, award->Dec);
        row.Show(u"TF_Need"_s, STRING_GLOBALBOSS::FORMAT_Stars.Arg(award->Need));
        row.Items(u"MC_ShowItems"_s, award->AwardList());
    });
}
