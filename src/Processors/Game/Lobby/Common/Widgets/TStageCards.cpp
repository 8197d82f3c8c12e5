/*
 * Lays stage cards out in a paged list and puts a figure on each place of a page. Construct makes
 * one figure for each place and the list over the same places; Show hands the cards to the list,
 * which calls ShowCard to fill a row. FrameOnEnter works beside that and shrinks figures that
 * outgrow their card.
 */
#include "Processors/Game/Lobby/Common/Widgets/TStageCards.h"

#include "Foundation/UI/TShownFrames.h"

namespace {
constexpr Text PLACE = u"MC_Stage_";
constexpr double ALPHA_Shade = 0.45;
constexpr double ROOM_Side = 116, ROOM_Above = 146; // of a figure, from its feet

void Scale(DisplayNode& node, double scale) {
    node.SetScaleX(scale);
    node.SetScaleY(scale);
}
} // namespace

void TStageCards::Construct(TUIComponent* owner, const Skin& clip) {
    TUIComponent::Construct(owner);
    // The places are counted by their names from 0 on, so a gap in the numbering ends the search.
    for (int i = 0; clip.Has(PLACE + QString::number(i)); ++i) {
        FFigures.push_back(Create<TUIHero>(this));
        clip.In(PLACE, i).Clip(u"MC_Figure"_s)->AddChild(FFigures.back());
    }
    SShownFrames->Hear<&TStageCards::FrameOnEnter>(this);
    FList = Create<TUIList>(this, clip, PLACE, u"MC_Page"_s);
    FList->OnItemOver = [this](TInventory& item) {
        if (OnItemOver) OnItemOver(item);
    };
    FList->OnItemOut = [this] {
        if (OnItemOut) OnItemOut();
    };
}

// How large somebody is shows once his picture is there. Beasts don't fit their cards.
void TStageCards::FrameOnEnter() {
    for (const auto& figure : FFigures) {
        const QRectF at = figure->BoundsIn(figure->DisplayParent());
        // A picture reaching from -174 to 100 sideways and up to -146 gives min(116 / 174, 146 /
        // 146), about 0.67, and is scaled by that. The 1.0 keeps an empty picture from dividing by
        // zero.
        const double fits =
            std::min(ROOM_Side / std::max({1.0, -at.left(), at.right()}), ROOM_Above / std::max(1.0, -at.top()));
        if (fits < 1) Scale(*figure, figure->ScaleX() * fits);
    }
}

void TStageCards::Show(const QList<TStageCard>& cards) {
    FList->Show(cards,
                [this](const auto& row, qsizetype index, const TStageCard& card) { ShowCard(row, index, card); });
}

void TStageCards::ShowCard(const TUIList::Row& row, qsizetype index, const TStageCard& card) {
    // With six places, index 8 uses figure 2.
    TUIHero& figure = *FFigures[size_t(index) % FFigures.size()];
    // FrameOnEnter only ever shrinks, so a new model has to start again at full size.
    if (figure.Context() != card.Figure) Scale(figure, 1);
    figure.SetContext(card.Figure);
    row.Clip(u"MC_Figure"_s)->SetAlpha(card.Reached ? 1 : ALPHA_Shade);
    row.Clip(u"MC_Lit"_s)->SetVisible(card.Lit);
    row.Show(u"TF_Name"_s, card.Name);
    row.Show(u"TF_Text"_s, card.Text);
    row.Items(u"MC_ShowItems"_s, card.Rewards);
    for (int i = 0; i < 2; ++i) {
        const TStageCard::TAction& action = card.Actions[i];
        const QString part = u"Btn_%1"_s.arg(i);
        row.Button(part, action.Enabled, action.Do, action.Caption);
        row.Part<DisplayNode>(part).SetVisible(!action.Caption.isEmpty());
    }
}
