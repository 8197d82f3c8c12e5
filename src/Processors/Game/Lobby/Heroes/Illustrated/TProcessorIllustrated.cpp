/*
 * Draws the album and sends the requests that change it. SkinDispatch ties the skin's controls to
 * the members, and all drawing depends on it having run. UpdateUI draws from the table rows and
 * from Album(), the data that the character holds. No result is worked out ahead of the server: an
 * accepted upgrade or exchange leads to AskServer, whose answer replaces Album() and draws again.
 * A refusal of any of these requests closes the window.
 */
#include "Processors/Game/Lobby/Heroes/Illustrated/TProcessorIllustrated.h"

#include "Logics/Characters/TCharacter.h"
#include "Logics/DatebaseVO/RowItems.h"
#include "Logics/DatebaseVO/VO/ItemRows.h"
#include "Logics/TLogicsCore.h"
#include "Platform/Display/Stage.h"
#include "Platform/Numbers.h"
#include "Processors/Game/Lobby/Heroes/Illustrated/TIllustratedModel.h"
#include "Resources/Constants/CONST_FEATUREKEYS.h"
#include "Resources/Constants/CONST_MODULES.h"
#include "Resources/Constants/CONST_SYSTEMLANGUAGE.h"
#include "Resources/Strings/STRING_ILLUSTRATED.h"

using namespace CONST_SYSTEMLANGUAGE;
using namespace STRING_ILLUSTRATED;

namespace {
constexpr quint32 RESOURCEID_Module = 0xF1000000;
constexpr quint32 ERRORCODE_NoChapters = 21, ERRORCODE_NoGold = 56, ERRORCODE_Highest = 98,
                  ERRORCODE_NoUpgradeLeft = 725;
constexpr quint32 COLOR_Reached = 15518068, COLOR_NotReached = 10066329;
// AddAttribute of a level counts in ten-thousandths: 2500 adds a quarter to what the pages give.
constexpr double WHOLE = 10000;
constexpr qint32 TEXT_LaterTabs = Illustrated_Tabs + 4;
constexpr quint32 TYPE_Accessory = 2; // from the suits up to here the pieces are articles
// The order is that of the tabs, and a tab's index plus 1 is the Type of its pages. Moving a name
// here would put pages under the wrong panel.
constexpr const char* TabPanels[] = {"MC_Suit", "MC_Accessory", "MC_PsychicBeast", "MC_Title", "MC_Kestor", "MC_Wing"};
// The attributes of the total rows, from top to bottom; there must be ATTRIBUTES of them.
constexpr qint32 TotalAttributes[] = {16, 17, 20, 21, 11, 101};

// A reference to the character's own data, so assigning to it in AskServer changes what
// TIllustratedModel reads too.
TIllustratedData& Album() { return *SLogicsCore->Character()->Illustrated(); }
quint32 Owned(quint32 article) {
    TCharacter& character = *SLogicsCore->Character();
    return character.Equipments().GetAllCountByTempletID(article) +
           character.Accessories().GetAllCountByTempletID(article);
}
TInventories Pieces(const TArchive& page) {
    QList<quint32> templates;
    // Each piece is shown with a quantity of 1, so the second list must be as long as the first.
    for (const Value& piece : page.SuitIdVector()) templates += piece.ToUInt();
    return RowItems::Make(templates, QList<quint32>(templates.size(), 1));
}
bool IsReached(const TArchiveDizoz& bonus) {
    // Counts complete pages of the bonus's own type only. With an ActivationNum of 3, two complete
    // pages are too few and three reach it.
    return TIllustratedModel::ActivationAddAttribute(bonus.Type).size() >= qsizetype(bonus.ActivationNum);
}
double SumOf(const TIllustratedModel::TAttributes& sum, qint32 attribute) {
    // An attribute that nothing gives has no pair in the list and counts as 0.
    const auto found = std::ranges::find(sum, attribute, &TIllustratedModel::TAttributes::value_type::first);
    return found == sum.end() ? 0 : found->second;
}
} // namespace

void TProcessorIllustrated::Construct(TUIComponent* parent, TLobbyParameters* parameters) {
    TProcessorLobbyWindows::Construct(parent, parameters);
    SetUIModuleID(CONST_MODULES::MODULE_Illustrated);
    SetLooks(RESOURCEID_Module, u"MC_IllustratedMain"_s);
}

void TProcessorIllustrated::SkinDispatch(const Skin& skin) {
    using T = TProcessorIllustrated;
    // All the lists are made here so that their items get the same hints when the mouse is over
    // them.
    const auto list = [&](const Skin& clip, const QString& row) {
        const auto made = Create<TUIList>(this, clip, row, u"MC_Page"_s);
        made->OnItemOver = Bind<&T::UIComponentsHintOnOver>(this);
        made->OnItemOut = Bind<&T::UIComponentsHintOnOut>(this);
        return made;
    };
    FTab = Create<TUITab>(this);
    // One index joins the panel, its list and its tab button; UpdateUI and ShowPages use it again.
    for (int i = 0; i < TABS; ++i) {
        skin.Clip(QString::fromLatin1(TabPanels[i]), FPages[i]);
        FPageLists[i] = list(skin.In(QString::fromLatin1(TabPanels[i])), u"MC_Entry_"_s);
        FTab->SetTabByIndex(skin.Clip(u"BTN_Tab%1"_s.arg(i)), i);
    }
    FTab->OnSwitch = [this](qint32) { UpdateUI(); };
    skin.Clip(u"MC_ChapterExchange"_s, FExchange);
    skin.Clip(u"MC_ChapterExchange/MC_Effect"_s, FExchangeEffect);
    skin.Clip(u"MC_ChapterExchange/MC_Empty"_s, FNoSpares);
    FExchangeList = list(skin.In(u"MC_ChapterExchange"_s), u"MC_Entry_"_s);
    FExchange->SetVisible(false);

    FBar.SetResource(skin.Clip(u"MC_Bar/MC_Mask"_s));
    skin.Text(u"TF_Level"_s, FLevel);
    skin.Text(u"TF_EXP"_s, FExp);
    skin.Text(u"TF_Chapter"_s, FChapter);
    skin.Text(u"TF_Activate"_s, FActivate);
    skin.Text(u"TF_Activate_Desc"_s, FActivateDesc);
    // The skin decides how many bonus rows there are, and the numbering must have no gap. The
    // attribute rows below are a fixed number instead, so the skin has to hold all of them.
    for (int i = 0; skin.Has(u"MC_BonusAttribute_%1"_s.arg(i)); ++i) {
        const Skin row = skin.In(u"MC_BonusAttribute_"_s, i);
        FBonuses += TBonus{row.Text(u"TF_Number"_s), row.Text(u"TF_Value"_s)};
    }
    for (int i = 0; i < ATTRIBUTES; ++i) {
        const Skin row = skin.In(u"MC_Attribute_"_s, i);
        FAttributes[i] = {row.Text(u"TF_Attribute"_s), row.Text(u"TF_BeforeValue"_s), row.Text(u"TF_AfterValue"_s)};
    }
    skin.Button<&T::ButtonOnExchange>(u"BTN_ChapterExchange"_s);
    skin.Button<&T::ButtonOnChapterUpgrade>(u"BTN_ChapterUpgrade"_s);
    skin.Button<&T::ButtonOnGoldUpgrade>(u"BTN_GoldUpgrade"_s);
    skin.Button<&T::ProcessorClose>(u"BTN_Close"_s);
    Overlayers().Tools_Help(skin.Button(u"BTN_Help"_s).Get(), HELPTIPS_70170110);
}

void TProcessorIllustrated::MountPerform(ByteBuffer& arguments) {
    TProcessorLobbyWindows::MountPerform(arguments);
    // Draws what the character already holds; an answer to AskServer draws it again with newer
    // data.
    UpdateUI();
}

void TProcessorIllustrated::Unmount() {
    TProcessorLobbyWindows::Unmount();
    // FExchange is unset until SkinDispatch has run. Hiding it here makes the next visit start
    // with the exchange closed.
    if (FExchange) FExchange->SetVisible(false);
}

void TProcessorIllustrated::Refused() { ProcessorClose(); }

void TProcessorIllustrated::AskServer() {
    FQuestions
        .Ask(IllustratedInfo, {},
             [this](const TIllustratedData& album) {
                 Album() = album;
                 // The answer may come when there is no clip or the window is hidden. The album is
                 // stored in any case, and only the drawing is left out.
                 if (FClip && Visible()) UpdateUI();
             })
        .Refused([this](quint32) { Refused(); });
}

// ---- what shows

void TProcessorIllustrated::UpdateUI() {
    const qint32 tab = FTab->TabIndex();
    for (int i = 0; i < TABS; ++i) FPages[i]->SetVisible(i == tab);
    ShowPages(tab);
    ShowLevel();
    // Types count from 1 and tabs from 0.
    const quint32 type = quint32(tab) + 1;
    FActivate->SetText(
        TIllustratedModel::TextFormat(Illustrated_Activate, TIllustratedModel::ActivationAddAttribute(type).size()));
    // The descriptions lie in two runs of text numbers: tabs 0 to 2 use Illustrated_Tabs + 0 to 2,
    // and tabs 3 to 5 use Illustrated_Tabs + 7 to 9, since TEXT_LaterTabs already adds 4.
    FActivateDesc->SetText(TIllustratedModel::TextFormat((tab <= 2 ? Illustrated_Tabs : TEXT_LaterTabs) + tab));
    ShowBonuses(type);
    ShowTotals();
    // An exchange changes what is left in the bag, so an open panel is filled again along with the
    // rest.
    if (FExchange->Visible()) ShowExchange();
}

void TProcessorIllustrated::ShowPages(qint32 tab) {
    QList<TArchive*> pages = AllRows<TArchive>();
    pages.removeIf([=](const TArchive* page) { return page->Type != quint32(tab) + 1; });
    FPageLists[tab]->Show(pages, [](const TUIList::Row& row, qsizetype, const TArchive* page) {
        const auto& entries = Album().IllustratedInfo;
        const auto found = std::ranges::find(entries, quint32(page->Identifier()), &TIllustratedEntry::ID);
        // The album may have no entry for a page. An empty one stands in for it, so the page still
        // shows, with 0 parts collected.
        const TIllustratedEntry entry = found == entries.end() ? TIllustratedEntry() : *found;
        const bool complete = TIllustratedModel::IsComplete(entry);
        QStringList bonuses;
        for (const auto& [attribute, value] : TIllustratedModel::Pairs(page->AddAttributeVector()))
            bonuses += TIllustratedModel::AttributeFormat(attribute, value);
        row.Show(u"TF_Name"_s, page->Name);
        row.Show(u"TF_Bonus"_s, bonuses.join(u"  "_s));
        row.Show(u"TF_Parts"_s,
                 complete ? QString(STRING_Complete) : FORMAT_Parts.Arg(entry.Parts.size(), page->Amount));
        row.Clip(u"MC_Complete"_s)->SetVisible(complete);
        // Not every panel's rows have a place for items, so this asks the skin first.
        if (row.Has(u"MC_Items"_s)) row.Items(u"MC_Items"_s, Pieces(*page));
    });
}

void TProcessorIllustrated::ShowLevel() {
    const auto level = TIllustratedModel::IllustratedLevel(Album().IllustratedExp);
    FLevel->SetText(TIllustratedModel::TextFormat(Illustrated_Level, level.Level));
    FExp->SetText(TIllustratedModel::TextFormat(Illustrated_Exp, level.Exp, level.MaxExp));
    // The bar shows what was gained since the level began, not the whole experience: with 150 in
    // all and a level that starts at 100, it gets 50.
    FBar.Show(level.Exp, level.MaxExp);
    FChapter->SetText(TIllustratedModel::TextFormat(Illustrated_Chapter, Album().ChapterCount));
}

void TProcessorIllustrated::ShowBonuses(quint32 type) {
    QList<TArchiveDizoz*> rows = AllRows<TArchiveDizoz>();
    rows.removeIf([=](const TArchiveDizoz* row) { return row->Type != type; });
    for (qsizetype i = 0; i < FBonuses.size(); ++i) {
        // value() gives null past the end. If the skin has five rows and the type has three
        // bonuses, the last two are emptied and get the colour of bonuses not reached, so nothing
        // stays from the tab before.
        const TArchiveDizoz* const row = rows.value(i);
        QStringList bonuses;
        if (row)
            for (const auto& [attribute, value] : TIllustratedModel::Pairs(row->AddAttributeVector()))
                bonuses += TIllustratedModel::AttributeFormat(attribute, value);
        FBonuses[i].Number->SetText(row ? QString::number(row->ActivationNum) : QString());
        FBonuses[i].Value->SetText(bonuses.join(u"  "_s));
        const bool reached = row && IsReached(*row);
        for (const auto& field : {FBonuses[i].Number, FBonuses[i].Value})
            field->SetColor(reached ? COLOR_Reached : COLOR_NotReached);
    }
}

// What all pages give, at this level and at the next one. No level raises what comes for so many complete ones.
void TProcessorIllustrated::ShowTotals() {
    // The two sums are kept apart because the level multiplies only the first.
    TIllustratedModel::TAttributes pages, bonuses;
    for (const TIllustratedEntry& entry : TIllustratedModel::ActivationTotalAttribute())
        pages = TIllustratedModel::MergeAddAttribute(pages, TIllustratedModel::IllustratedAddAttribute(entry));
    for (const TArchiveDizoz* row : AllRows<TArchiveDizoz>())
        if (IsReached(*row))
            bonuses =
                TIllustratedModel::MergeAddAttribute(bonuses, TIllustratedModel::Pairs(row->AddAttributeVector()));
    const auto levels = AllRows<TArchiveUpgrade>();
    const auto level = qsizetype(TIllustratedModel::IllustratedLevel(Album().IllustratedExp).Level);
    const auto more = [&](qsizetype index) {
        // Both ends give 0: below the first level the index is -1, and at the highest one the next
        // index lies past the table.
        return index >= 0 && index < levels.size() ? levels[index]->AddAttribute : 0;
    };
    // The rows start at index 0 and the levels at 1, so level 3 reads its own bonus from levels[2]
    // and the next one from levels[3]. This needs a row for each level, in order.
    const quint32 now = more(level - 1), next = more(level);
    for (int i = 0; i < ATTRIBUTES; ++i) {
        const double grows = SumOf(pages, TotalAttributes[i]), stays = SumOf(bonuses, TotalAttributes[i]);
        const auto value = [&](quint32 bonus) {
            // With 200 from pages, 30 from bonuses and a level bonus of 2500, this is 200 * 1.25 +
            // 30 = 280.
            return QString::number(Numbers::ToInt(grows * (1 + bonus / WHOLE) + stays));
        };
        // A value of 0 makes AttributeFormat return the name alone.
        FAttributes[i].Name->SetText(TIllustratedModel::AttributeFormat(TotalAttributes[i], 0));
        FAttributes[i].Before->SetText(value(now));
        // The second value is left empty when the next level has no bonus to give or no complete
        // page gives this attribute, as raising the level would then change nothing.
        FAttributes[i].After->SetText(grows > 0 && next > 0 ? u"-> "_s + value(next) : QString());
    }
}

// ---- raising it

void TProcessorIllustrated::Upgrade(quint32 kind, const QString& question) {
    // An accepted upgrade is followed by a reload, so both replies must be in before ChapterCount
    // and GoldUpgradeCount are current again.
    if (FQuestions.Waits(IllustratedUpgrade) || FQuestions.Waits(IllustratedInfo)) return; // for the next price
    const auto isAhead = [](const TArchiveUpgrade* level) { return level->AllExp > Album().IllustratedExp; };
    // A level is left only while some row asks for more than the present experience. If the
    // highest AllExp is 300, an experience of 300 already ends here; so does an empty table.
    if (std::ranges::none_of(AllRows<TArchiveUpgrade>(), isAhead))
        return EffectGenerateTextByErrorCode(ERRORCODE_Highest);
    Ask(question, [this, kind] {
        // The request goes out only from the answer to the question. Success reloads the album
        // instead of adding to it here.
        FQuestions.Once(IllustratedUpgrade, kind, [this] { AskServer(); }).Refused([this](quint32) { Refused(); });
    });
}

void TProcessorIllustrated::ButtonOnChapterUpgrade() {
    const auto prices = AllRows<TArchiveCofig>();
    // The empty table has to be ruled out first, as prices[0] is read right after.
    if (prices.isEmpty() || Album().ChapterCount < prices[0]->Cost)
        return EffectGenerateTextByErrorCode(ERRORCODE_NoChapters);
    Upgrade(UPGRADE_Chapter, FORMAT_Chapters.Arg(prices[0]->Cost));
}

// The first row is the price in chapters.
void TProcessorIllustrated::ButtonOnGoldUpgrade() {
    const auto prices = AllRows<TArchiveCofig>();
    // Each gold upgrade has its own row. After none the price is in row 1, after two in row 3;
    // with four rows, a fourth gold upgrade is turned down.
    const qsizetype next = qsizetype(Album().GoldUpgradeCount) + 1;
    if (next >= prices.size()) return EffectGenerateTextByErrorCode(ERRORCODE_NoUpgradeLeft);
    if (SLogicsCore->Character()->CreditGold() < prices[next]->Cost)
        return EffectGenerateTextByErrorCode(ERRORCODE_NoGold);
    Upgrade(UPGRADE_Gold, FORMAT_Gold.Arg(prices[next]->Cost));
}

void TProcessorIllustrated::ButtonOnExchange() {
    Stage::Main().Toggle(*FExchange);
    // Puts the effect back to its first frame, so one from an earlier exchange doesn't show.
    FExchangeEffect->GoToAndStop(1);
    ShowExchange();
}

void TProcessorIllustrated::Exchange(quint32 article) {
    FQuestions
        .Once(IllustratedExchange, article,
              [this] {
                  // Plays from frame 2, as frame 1 is where ButtonOnExchange stops it. The reload
                  // then redraws the open panel with what is left.
                  FExchangeEffect->GoToAndPlay(2);
                  AskServer();
              })
        .Refused([this](quint32) { Refused(); });
}

// What he has in the bag although it belongs to a page.
void TProcessorIllustrated::ShowExchange() {
    struct TSpare {
        quint32 Article = 0, Chapters = 0;
    };
    QList<TSpare> spares;
    for (const TArchive* page : AllRows<TArchive>())
        if (page->Type <= TYPE_Accessory)
            for (const Value& piece : page->SuitIdVector())
                if (Owned(piece.ToUInt())) spares += {piece.ToUInt(), page->Resolve};
    FNoSpares->SetVisible(spares.isEmpty());
    FExchangeList->Show(spares, [this](const TUIList::Row& row, qsizetype, const TSpare& spare) {
        // An article without a row in the table still gets its line, with an empty name.
        const auto article = FindRow<TArticle>(spare.Article);
        row.Show(u"TF_Name"_s, article ? article->Name : QString());
        row.Show(u"TF_Owned"_s, FORMAT_Owned.Arg(Owned(spare.Article)));
        row.Show(u"TF_Chapters"_s, FORMAT_Gives.Arg(spare.Chapters));
        row.Items(u"MC_Items"_s, RowItems::Make({spare.Article}, {1}));
        const QString question = FORMAT_Exchange.Arg(article ? article->Name : QString(), spare.Chapters);
        row.Button(u"BTN_Exchange"_s, true,
                   [this, question, piece = spare.Article] { Ask(question, [this, piece] { Exchange(piece); }); });
    });
}
