/*
 * Shows a clip with the palace's titles and the player's own rank, and owns a ranking window that
 * can stand without that clip. Mounting reads a mode: the explanation mode shows the clip, while
 * the rankings mode hides it and opens the ranking from the data that the model holds. The rank
 * button asks the server through TProcessorPalace, whose answer handler stores the list before it
 * opens this feature in rankings mode.
 */
#include "Processors/Game/Lobby/Ladders/Palace/TProcessorExplanation.h"

#include "Logics/DatebaseVO/VO/TextRows.h"
#include "Logics/DatebaseVO/VO/TitleRows.h"
#include "Logics/Palace/TPalaceData.h"
#include "Logics/TLogicsCore.h"
#include "Processors/Game/Lobby/Ladders/Palace/TProcessorPalace.h"
#include "Resources/Constants/CONST_FEATUREKEYS.h"
#include "Resources/Constants/CONST_PALACE.h"
#include "Resources/Strings/STRING_PALACE.h"

using namespace CONST_CONFIGVALUE;
using namespace STRING_PALACE;

void TProcessorExplanation::Construct(TUIComponent* parent, TLobbyParameters* parameters) {
    TProcessorLobbyWindows::Construct(parent, parameters);
    SetLooks(CONST_PALACE::RESOURCESID_Swf_Palace, u"MC_PalaceExplanation"_s);
    FRankings = Create<TProcessorLadderRank>(this, parameters);
    // A ranking that was opened in rankings mode stands alone with the clip hidden. Closing it
    // must then close the feature as well, or it would stay mounted with nothing to see.
    FRankings->OnClose = [this](auto*) {
        FRankings->Unmount();
        if (!FClip->Visible()) ProcessorClose();
    };
}

void TProcessorExplanation::SkinDispatch(const Skin& skin) {
    using T = TProcessorExplanation;
    skin.Text(u"TF_OwnRank"_s, FOwnRank);
    skin.Button<&T::ButtonOnRankings>(u"BTN_Rank"_s);
    skin.Button<&T::ProcessorClose>(u"BTN_Close"_s);
    Overlayers().Tools_Help(skin.Button(u"BTN_Help"_s).Get(), CONST_SYSTEMLANGUAGE::HELPTIPS_Palace);
    ShowTitles(skin);
}

void TProcessorExplanation::ShowTitles(const Skin& skin) {
    const Value titles = ConfigValueOrNone(PALACE_Titles);
    // The skin sets the count: the loop runs from MC_Title_0 to the first missing clip, so
    // configured rows beyond that don't show. A clip whose title isn't found is hidden.
    for (int i = 0; skin.Has(u"MC_Title_%1"_s.arg(i)); ++i) {
        const Value ranks = i < titles.Count() ? titles[i] : Value();
        const auto title = FindRow<TTitleConfig>(ranks[2].ToUInt());
        const Skin line = skin.In(u"MC_Title_"_s, i);
        skin.Clip(u"MC_Title_%1"_s.arg(i))->SetVisible(bool(title));
        if (!title) continue;
        // A row holds the first rank, the last rank and the title's id. With 4, 10 and some id
        // both ranks are written; with 1 and 1 the single form is used.
        const quint32 first = ranks[0].ToUInt(), last = ranks[1].ToUInt();
        line.Text(u"TF_Rank"_s)->SetText(first == last ? FORMAT_Rank.Arg(first) : FORMAT_Ranks.Arg(first, last));
        line.Text(u"TF_Title"_s)->SetText(title->Title);
        Overlayers().HintOn(skin.Clip(u"MC_Title_%1"_s.arg(i)), title->Title + u'\n' + title->TitleDesc);
    }
}

void TProcessorExplanation::MountPerform(ByteBuffer& arguments) {
    TProcessorLobbyWindows::MountPerform(arguments);
    const quint32 mode = arguments.BytesAvailable() ? arguments.Read<quint32>() : MODE_Explanation;
    FClip->SetVisible(mode == MODE_Explanation);
    if (mode == MODE_Rankings) ShowRankings();
    Update();
}

void TProcessorExplanation::Unmount() {
    TProcessorLobbyWindows::Unmount();
    FRankings->Unmount();
}

void TProcessorExplanation::Update() {
    // The answer with the own rank calls this whenever the feature exists, even before it has a
    // clip.
    if (!FClip) return;
    const quint32 rank = SLogicsCore->PalaceData()->TargetFighters.RoleCurrentRank;
    FOwnRank->SetText(rank != 0 ? FORMAT_Rank.Arg(rank) : QString(STRING_None));
}

void TProcessorExplanation::ShowRankings() {
    const TPalaceData& palace = *SLogicsCore->PalaceData();
    TLadderRanking ranking{.Title = TITLE_Ranking, .Value = STRING_Level};
    ranking.OwnRank = qint32(palace.TargetFighters.RoleCurrentRank);
    for (const auto& player : palace.RankingPlayers.Players())
        ranking.Places += {qint32(player->RankIndex), player->PlayerName, player->ServerName,
                           THero::GetLevelStrByLevel(player->PlayerLevel)};
    FRankings->Open(ranking);
}

void TProcessorExplanation::ButtonOnRankings() {
    if (const auto palace = Feature<TProcessorPalace>()) palace->PalaceRankingsReq();
}
