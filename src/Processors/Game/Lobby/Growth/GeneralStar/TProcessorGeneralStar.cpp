/*
 * Shows maps of points that are lit one after another at a cost in two kinds of souls, and applies
 * what a newly lit point gives. It all turns on the character's StarMapIndex, the identifier of
 * the last lit point: NextPoint finds the following one from it, and UpdateUI draws the chosen map
 * from it. A press just sends a request; PacketPerform_Point stores the new index, applies the
 * gains and redraws. MountPerform has to collect the maps before one can be shown.
 */
#include "Processors/Game/Lobby/Growth/GeneralStar/TProcessorGeneralStar.h"

#include "Foundation/Network/TNetworkCore.h"
#include "Logics/Characters/TCharacter.h"
#include "Logics/DatebaseVO/VO/SkillRows.h"
#include "Logics/DatebaseVO/VO/StarRows.h"
#include "Logics/Skills/TPoolSkill.h"
#include "Logics/TLogicsCore.h"
#include "Platform/Display/Stage.h"
#include "Platform/Numbers.h"
#include "Processors/Game/Common/Effects/TEffectParameters.h"
#include "Processors/Game/Lobby/Common/LobbyNews.h"
#include "Processors/Game/Lobby/Growth/BigDipper/TProcessorBigDipper.h"
#include "Processors/Game/Lobby/Growth/ZhenAoYi/TProcessorZhenAoYi.h"
#include "Processors/Game/Lobby/Heroes/Heros/TProcessorHeros.h"
#include "Processors/Game/Lobby/Shell/Effects/TProcessorLobbyEffect.h"
#include "Resources/Constants/CONST_POPTIPS.h"
#include "Resources/Constants/CONST_SHORTCUTS.h"
#include "Resources/Constants/CONST_SYSTEMLANGUAGE.h"
#include "Resources/Strings/STRING_COMMON.h"
#include "Resources/Strings/STRING_GENERALSTAR.h"
#include "Resources/Strings/STRING_TAVERN.h"

using namespace CONST_COMMON;
using namespace CONST_NETWORK;
using namespace CONST_SHORTCUTS;
using namespace STRING_GENERALSTAR;

namespace {
constexpr quint32 RESOURCESID_GENERAL_STAR = 0x0700000B;
// Bases of row numbers: a map's number or an attribute's type is added to them, so map 3 is row
// 17200003 of TStarMap.
constexpr quint32 FIRST_Map = 17200000, ATTRIBUTES_Names = 17500000;
constexpr quint32 STEP_Shown = 700, STEP_Lit = 701, STEP_Left = 702; // of the guide
constexpr quint32 TYPE_FirstRate = 100;                              // attributes from here on grow by a share
constexpr qint32 INDEX_LastPoint = 74;                               // after it there is nothing left to light
constexpr double SIZE_Icon = 48;
constexpr FixedList FORMATION_Types{BASEATTRIBUTENAME_Speed, BASEATTRIBUTENAME_HurtRate,
                                    BASEATTRIBUTENAME_AvoidhurtRate, BASEATTRIBUTENAME_RecoverRate,
                                    BASEATTRIBUTENAME_MAXHP};
enum : int { FRAME_Dark = 1, FRAME_Next, FRAME_Lit };

TEsotericPoints& Points() { return *SLogicsCore->Character()->EsotericPoints(); }
// In a point that teaches a skill the first value is the number of the skill's row and not an
// amount. Null if there is no such row.
Ptr<TSkillConfig> SkillOf(const TEsotericPoint& point) {
    return FindRow<TSkillConfig>(Numbers::ToUInt(point.Value.value(0)));
}
} // namespace

void TProcessorGeneralStar::Construct(TUIComponent* parent, TLobbyParameters* parameters) {
    TProcessorLobbyWindows::Construct(parent, parameters);
    // Both are heard while the window is closed too, which is when CheckPopTip may tell the player
    // that he can light a point.
    SLobbyNews->Money.Hear<&TProcessorGeneralStar::CheckPopTip>(this);
    SLobbyNews->Tips.Hear<&TProcessorGeneralStar::CheckPopTip>(this);
    SetLooks(RESOURCESID_GENERAL_STAR, u"MC_GeneralStar"_s);
}

void TProcessorGeneralStar::PacketRegisterRoutines() {
    TProcessorLobbyWindows::PacketRegisterRoutines();
    using T = TProcessorGeneralStar;
    FPacketRoutines.Register<&T::PacketPerform_Point>(PACKETID_SC_GeneralStar_PointRet, this);
    FPacketRoutines.Register<&T::PacketPerform_AwakenSoul>(PACKETID_SC_GeneralStar_AwakenSoulRet, this);
}

void TProcessorGeneralStar::SkinDispatch(const Skin& skin) {
    using T = TProcessorGeneralStar;
    skin.Clip(u"MC_Sky"_s, FSky);
    // Part i shows the point whose PointIndex is i + 1 on the open map; UpdateUI notes in FShown
    // which point that is.
    for (int i = 0; i < CAPACITY_Points; ++i) {
        auto& point = FPoints[i];
        skin.Clip(u"MC_Point"_s + QString::number(i), point);
        point->SetButtonMode(true);
        point->OnPress<&T::PointOnClick>(this);
        point->On<&T::PointOnMove>(Pointer::Move, this);
        point->On<&T::ProcessorTipOnOut>(Pointer::RollOut, this);
    }
    skin.Text(u"TF_Map"_s, FTitle);
    skin.Text(u"TF_Desc"_s, FDesc);
    skin.Text(u"TF_Next"_s, FNext);
    skin.Text(u"TF_Gain"_s, FGain);
    skin.Text(u"TF_Cost"_s, FCost);
    skin.Text(u"TF_Soul"_s, FSoul);
    skin.Text(u"TF_AwakenSoul"_s, FAwakenSoul);
    skin.Button<&T::ButtonOnLeft>(u"Btn_Left"_s, FLeft);
    skin.Button<&T::ButtonOnRight>(u"Btn_Right"_s, FRight);
    skin.Button<&T::ButtonOnLight>(u"Btn_Light"_s, FLight);
    skin.Button<&T::ButtonOnBigDipper>(u"Btn_BigDipper"_s);
    skin.Button<&T::ButtonOnReform>(u"Btn_Reform"_s);
    skin.Button<&T::ButtonOnUndertown>(u"Btn_Undertown"_s);
    skin.Button<&T::ProcessorClose>(u"Btn_Close"_s);
    Overlayers().Tools_Help(skin.Button(u"Btn_Help"_s).Get(), CONST_SYSTEMLANGUAGE::HELPTIPS_Star);
}

void TProcessorGeneralStar::MountPerform(ByteBuffer& arguments) {
    TProcessorLobbyWindows::MountPerform(arguments);
    PopTipsNotifyCheck(CONST_POPTIPS::POPTIP_Goto_GeneralStar);
    // The map numbers, each once, in the order of the points. FMap is a place in this list and not
    // a map's number.
    FMaps.clear();
    for (qint32 i = 0; i < Points().FPointsCount(); ++i)
        if (const quint32 map = Points().GetEsotericPointByIndex(i)->MapNum; !FMaps.contains(map)) FMaps += map;
    const auto next = NextPoint();
    // Opens at the point to be lit next, or at the last map when nothing is left. If there are no
    // points this passes -1, which ShowMap turns into 0.
    ShowMap(next ? FMaps.indexOf(next->MapNum) : FMaps.size() - 1);
}

void TProcessorGeneralStar::AskServer() { SNetworkCore->PacketSend(PACKETID_CS_GeneralStar_AwakenSoulReq); }

void TProcessorGeneralStar::Unmount() {
    TProcessorLobbyWindows::Unmount();
    TutorialNextStep(STEP_Left);
}

TCharacter& TProcessorGeneralStar::Character() { return *SLogicsCore->Character(); }

// Null means that there is nothing to light. Identifiers follow one another within a map, but the
// next map begins at its own StartID. If 20 is the last point of map 1 and 21 doesn't exist, row
// 17200000 + 1 + 1 = 17200002 tells where map 2 starts.
Ptr<TEsotericPoint> TProcessorGeneralStar::NextPoint() {
    const quint32 index = Character().StarMapIndex;
    // An index of 0 means that no point has been lit yet.
    if (!index) return Points().GetEsotericPointByIndex(0);
    if (const auto next = Points().GetEsotericPointByIdentifier(index + 1)) return next;
    const auto current = Points().GetEsotericPointByIdentifier(index);
    if (!current || current.Get() == Points().GetEsotericPointByIndex(INDEX_LastPoint).Get()) return nullptr;
    const auto map = FindRow<TStarMap>(FIRST_Map + current->MapNum + 1);
    return map ? Points().GetEsotericPointByIdentifier(quint32(map->StartID)) : nullptr;
}

void TProcessorGeneralStar::CheckPopTip() {
    if (FClip && Visible()) UpdateUI(); // what he has left
    const auto next = NextPoint();
    // Both kinds of souls must cover the cost; one alone isn't enough.
    const bool enough =
        next && Character().GeneralsSoul >= next->NeedFetch && Character().AwakenGeneralsSoul >= next->NeedNewFetch;
    if (!enough || Visible()) return PopTipsNotifyCheck(CONST_POPTIPS::POPTIP_Goto_GeneralStar);
    // The exchange stores the new identifier and gives back the old one, so repeated news about
    // the same point tells the player nothing more.
    if (std::exchange(FTipped, next->Identifier()) != next->Identifier()) // once for each
        SLobbyNews->Tip.Tell(CONST_POPTIPS::POPTIP_UpanishadsVolumeLv);
}

// ---- what shows

// A line for each: "Capitão Ataque físico+10".
QString TProcessorGeneralStar::Gains(const TEsotericPoint& point) {
    if (point.IsSkill) {
        const auto skill = SkillOf(point);
        return skill ? FORMAT_Skill.Arg(skill->Name) : QString();
    }
    QString lines;
    // Type, Value and Target are parallel lists: place i in each belongs to the same gain.
    for (qsizetype i = 0; i < point.Type.size(); ++i) {
        const auto attribute = FindRow<TStarPointDesc>(ATTRIBUTES_Names + point.Type[i]);
        const double value = point.Value[i];
        // Targets count from 1, the names from 0.
        lines += QString(STRING_COMMON::TargetName[qint64(point.Target[i]) - 1]);
        lines += (attribute ? attribute->Desc : QString()) + u'+';
        if (point.Type[i] < TYPE_FirstRate) lines += Numbers::ToText(value);
        else lines += QString::number(Numbers::ToInt(Numbers::Rounded(value * 100, 2))) + u'%';
        lines += u'\n';
    }
    return lines;
}

void TProcessorGeneralStar::ShowMap(qsizetype index) {
    // Takes any index, also -1 from a failed search. The inner max keeps the upper bound from
    // falling below 0 when there are no maps.
    FMap = std::clamp<qsizetype>(index, 0, std::max<qsizetype>(0, FMaps.size() - 1));
    UpdateUI();
}

// Draws the map at FMap afresh, and beside it the next point to light, which may lie on another
// map. Safe to repeat, as it changes nothing in the character.
void TProcessorGeneralStar::UpdateUI() {
    const quint32 map = FMaps.value(FMap);
    const auto next = NextPoint();
    const auto current = Points().GetEsotericPointByIdentifier(Character().StarMapIndex);
    std::ranges::fill(FShown, nullptr);
    int count = 0, lit = 0;
    bool before = bool(current); // the points stand in the order in which they are lit
    // Goes through the points of all maps, because the last lit one may lie on another map than
    // the open one.
    for (qint32 i = 0; i < Points().FPointsCount(); ++i) {
        const auto point = Points().GetEsotericPointByIndex(i);
        // PointIndex counts from 1. A 0 would wrap round to a huge unsigned number, which the test
        // against CAPACITY_Points turns away.
        const quint32 place = point->PointIndex - 1;
        if (point->MapNum == map && place < CAPACITY_Points) {
            ++count;
            lit += before;
            FShown[place] = point.Get();
            FPoints[place]->GoToAndStop(before ? FRAME_Lit : point.Get() == next.Get() ? FRAME_Next : FRAME_Dark);
            FPoints[place]->Part(u"MC_Skill"_s)->SetVisible(point->IsSkill);
        }
        // Comes after the drawing, so that the last lit point itself still counts as lit. If it is
        // the third, points one to three are lit and the fourth is the next.
        if (point.Get() == current.Get()) before = false;
    }
    for (int i = 0; i < CAPACITY_Points; ++i) FPoints[i]->SetVisible(bool(FShown[i]));
    const auto row = FindRow<TStarMap>(FIRST_Map + map);
    FTitle->SetText(FORMAT_Map.Arg(row ? row->Name : QString(), lit, count));
    FDesc->SetText(row ? row->Desc : QString());
    // The skies repeat when there are more maps than frames: with 4 frames, FMap 5 gives 5 % 4 + 1
    // = frame 2.
    FSky->GoToAndStop(int(FMap % FSky->TotalFrames()) + 1);
    FLeft.SetEnabled(FMap > 0);
    FRight.SetEnabled(FMap + 1 < FMaps.size());

    const auto star = next ? FindRow<TStarPoint>(next->Identifier()) : nullptr;
    FNext->SetText(star ? star->Name : QString());
    FGain->SetText(next ? Gains(*next).trimmed() : QString(STRING_AllLit));
    FCost->SetText(next ? FORMAT_Cost.Arg(next->NeedFetch, next->NeedNewFetch) : QString());
    FLight.SetEnabled(bool(next));
    FSoul->SetText(QString::number(Character().GeneralsSoul));
    FAwakenSoul->SetText(QString::number(Character().AwakenGeneralsSoul));
}

Ptr<TEsotericPoint> TProcessorGeneralStar::PointOf(const Event& event) const {
    const auto part =
        std::ranges::find_if(FPoints, [&](const auto& each) { return each.Get() == event.CurrentTarget; });
    // Null both for a part that isn't a point and for a place that has no point on the open map.
    return part == std::end(FPoints) ? nullptr : FShown[part - std::begin(FPoints)].Get();
}

void TProcessorGeneralStar::PointOnMove(Event& event) {
    const auto point = PointOf(event);
    const auto row = point ? FindRow<TStarPoint>(point->Identifier()) : nullptr;
    if (!row) return;
    THint hint;
    hint.SetCaption(row->Name + u'\n' + Gains(*point) + FORMAT_Cost.Arg(point->NeedFetch, point->NeedNewFetch));
    ProcessorTipOnOver(hint);
}

// ---- what the player does

// The next one is lit; one that taught a skill leads to where skills are reformed.
void TProcessorGeneralStar::PointOnClick(Event& event) {
    const auto point = PointOf(event);
    if (!point) return;
    // The same request as from the button; the server isn't told which point was pressed.
    if (point.Get() == NextPoint().Get()) return ButtonOnLight();
    const auto row = FindRow<TStarPoint>(point->Identifier());
    const auto part = dynamic_cast<TimelineClip*>(event.CurrentTarget);
    // Isgoto counts from 1, with 0 for no link, so 1 is passed on as 0. Whether the point is lit
    // is read from the frame that UpdateUI gave it.
    if (row && row->Isgoto > 0 && part && part->CurrentFrame() == FRAME_Lit)
        Open<TProcessorZhenAoYi>(quint32(row->Isgoto - 1));
}

void TProcessorGeneralStar::ButtonOnLight() { SNetworkCore->PacketSendOnce(PACKETID_CS_GeneralStar_PointReq); }
void TProcessorGeneralStar::ButtonOnBigDipper() { Open<TProcessorBigDipper>(); }
void TProcessorGeneralStar::ButtonOnReform() { Open<TProcessorZhenAoYi>(); }
void TProcessorGeneralStar::ButtonOnUndertown() { // which closes this window, unless it is locked
    GotoShortcut(POSITION_Activity, TYPE_Activity_Undertown);
}

// ---- what the server says

void TProcessorGeneralStar::PacketPerform_AwakenSoul(TPacket& packet) {
    // Stored before the test for the skin, so that the character has the right number even if the
    // window can't show it yet.
    Character().AwakenGeneralsSoul = packet.Read<quint32>();
    if (!FClip) return;
    UpdateUI();
    TutorialNextStep(STEP_Shown);
}

void TProcessorGeneralStar::PacketPerform_Point(TPacket& packet) {
    if (!Succeeded(packet)) return;
    TCharacter& character = Character();
    character.StarMapIndex = packet.Read<quint32>();
    if (const auto point = Points().GetEsotericPointByIdentifier(character.StarMapIndex)) {
        // The number is unsigned, so no more is taken than there is: with 5 left and a cost of 8
        // it becomes 0 and doesn't wrap round. GeneralsSoul isn't changed here.
        character.AwakenGeneralsSoul -= std::min(character.AwakenGeneralsSoul, point->NeedNewFetch);
        if (!point->IsSkill) EffectGenerateText(Gains(*point));
        else if (const auto skill = SkillOf(*point)) {
            EffectGenerateText(STRING_TAVERN::Congratulate + STRING_ThinSquare.Arg(skill->Name));
            // Has to come before ShowMap below, which may turn to the next map; FlySkill needs the
            // star still in FShown to know where to start.
            FlySkill(*point);
        }
        // Just the types in FORMATION_Types are passed on as formation bonuses; other gains are
        // left to the request at the end.
        for (qsizetype i = 0; i < point->Type.size(); ++i)
            if (std::ranges::find(FORMATION_Types, point->Type[i]) != std::end(FORMATION_Types))
                Points().SetFormationBonus(point->Target[i], point->Value[i], qint32(point->Type[i]));
        SetQuality(*point);
    }
    if (FClip) {
        const auto next = NextPoint();
        // Follows the next point to its map, or stays on this one when everything is lit.
        ShowMap(next ? FMaps.indexOf(next->MapNum) : FMap);
    }
    TutorialNextStep(STEP_Lit);
    if (const auto heros = Feature<TProcessorHeros>()) heros->UpdateHerosBaseAttributeReq(); // it helps them all
}

// From its star to the button behind which skills are chosen.
void TProcessorGeneralStar::FlySkill(const TEsotericPoint& point) {
    // Compares addresses, so the point must be the very object that UpdateUI put into FShown, not
    // a copy.
    const auto shown = std::ranges::find_if(FShown, [&](const auto& each) { return each.Get() == &point; });
    TCoordinate button;
    const auto effects = Feature<TProcessorLobbyEffect>();
    // The flight is mere show, so it is left out when the window is hidden, the star isn't on the
    // open map, or the button's place can't be had. The last call also fills in that place, so it
    // must stay last.
    if (!Visible() || shown == std::end(FShown) || !effects || !FParameters ||
        !FParameters->OnQueryShortcutCoordinate ||
        !FParameters->OnQueryShortcutCoordinate(POSITION_Function, TYPE_Function_TacticalDeployment, button))
        return;
    // Not tested for null, because the caller has already found this row.
    const auto row = SkillOf(point);
    const auto skill = SLogicsCore->PoolSkill()->Acquire(quint32(row->Identifier()));
    skill->IDTexture = quint32(row->Icon);
    // The flight wants the icon's top left corner, so half its size is taken off the star's
    // centre: (300, 200) gives (276, 176).
    const QPointF centre = FPoints[shown - std::begin(FShown)]->BoundsIn(GetStage()).center();
    TEffectCoordinateParameters flight;
    flight.SetCoordinateSource({qint32(centre.x() - SIZE_Icon / 2), qint32(centre.y() - SIZE_Icon / 2)});
    flight.SetCoordinateDestination(button);
    effects->ImportAcquireInventory(skill.Get(), flight);
}

// With the last point of a map the main hero becomes what the next map asks for.
void TProcessorGeneralStar::SetQuality(const TEsotericPoint& lit) {
    // If the next identifier exists, the map isn't finished. NextPoint tells the end of a map in
    // the same way.
    if (Points().GetEsotericPointByIdentifier(lit.Identifier() + 1)) return;
    const auto map = FindRow<TStarMap>(FIRST_Map + lit.MapNum + 1);
    const auto hero = Character().MainHero();
    if (!map || !hero) return;
    const bool last = &lit == Points().GetEsotericPointByIndex(INDEX_LastPoint).Get();
    // The very last point adds 1 to what the row asks for, so 4 becomes 5. Even then a row must
    // exist for the map after it, or the test above has already returned.
    hero->Quality = quint32(map->Quality + last);
    SLobbyNews->MainHeroQuality.Tell();
    SLobbyNews->Money.Tell();
}
