/*
 * Puts heroes on the places of the formation, sets the mounted skill and keeps saved formations. A
 * single move and a whole saved formation both go through Place, which reports each move to the
 * client. Its callers have the player worked out afterwards, once for the whole change. Place 0
 * means that a hero doesn't fight, and Mounted follows from the place.
 */
#include "Processors/Game/Lobby/Heroes/TacticalDeployment/TacticalDeploymentPackets.h"
#include "devserver/Player.h"
#include "devserver/TableCells.h"
#include "devserver/game/GameAnswers.h"

using namespace CONST_NETWORK;

namespace {
constexpr quint32 FORMS_Most = 3;

// His rank says how many may fight.
bool HasRoom(const Player& player, const TChangePosition& change) {
    const auto others = std::ranges::count_if(player.Heros, [&](const THeroRecordPacket& each) {
        const qint32 place = each.Hero.FightPosition;
        return place > 0 && place != change.Place && each.Hero.Identifier != change.Hero;
    });
    return others < TableCells(u"Military"_s)[player.Character.MilitaryRank][u"FightHeroNum"_s].toInt();
}

// Whoever stands there takes the place of the one who comes.
void Place(Player& player, const TChangePosition& change) {
    // The hero must exist: both callers look him up before they come here.
    THeroRecordPacket& hero = *player.Hero(change.Hero);
    // This is a swap. Whoever stood on the wanted place gets the mover's old one, and if that was
    // 0 he stops fighting. The mover's own place is set after the loop, or his old one would
    // already be lost.
    for (THeroRecordPacket& each : player.Heros)
        if (change.Place > 0 && each.Hero.FightPosition == change.Place)
            each.Hero.FightPosition = hero.Hero.FightPosition;
    hero.Hero.FightPosition = change.Place;
    for (THeroRecordPacket& each : player.Heros) each.Hero.Mounted = each.Hero.FightPosition > 0;
    player.Send(PACKETID_SC_TacticalDeploymentChangePositonRet, quint8(0), change);
}

void Save(const Player& player, QList<TAutoChangeFormInfo>& forms, quint32 id) {
    // Numbers outside 1 to 3 are ignored, which bounds the saved list. An existing form with the
    // same number is replaced, not doubled.
    if (id < 1 || id > FORMS_Most) return;
    forms.removeIf([=](const auto& form) { return form.FormId == id; });
    TAutoChangeFormInfo form;
    form.FormId = id;
    for (const THeroRecordPacket& hero : player.Heros)
        if (hero.Hero.Mounted) form.HeroInfo += {hero.Hero.Identifier, quint8(hero.Hero.FightPosition)};
    forms += form;
}

// The others leave first; who has left the team meanwhile is missing.
void Apply(Player& player, const QList<TAutoChangeFormInfo>& forms, quint32 id) {
    const auto form = std::ranges::find(forms, id, &TAutoChangeFormInfo::FormId);
    if (form == forms.end()) return;
    for (const THeroRecordPacket& hero : player.Heros)
        if (hero.Hero.Mounted && std::ranges::find(form->HeroInfo, hero.Hero.Identifier,
                                                   &TAutoChangeFormHeroInfo::HeroId) == form->HeroInfo.end())
            Place(player, {hero.Hero.Identifier, 0});
    // Earlier moves may already have settled later ones. If A stands on 2 and B on 1 and the form
    // wants them the other way round, moving A swaps both, and B is then skipped.
    for (const TAutoChangeFormHeroInfo& wanted : form->HeroInfo)
        if (const auto* hero = player.Hero(wanted.HeroId); hero && hero->Hero.FightPosition != wanted.Position)
            Place(player, {wanted.HeroId, wanted.Position});
    player.WorkOut(); // bonds
}
} // namespace

void AnswersTacticalDeployment(GameAnswers& answers) {
    answers.Answer<TChangePosition>(
        PACKETID_CS_TacticalDeployment_ChangePositionReq, [](GamePlayer& connection, const TChangePosition& change) {
            Player& player = Player::Of(connection);
            // Leaving the formation needs no room, so place 0 is accepted for each hero he has.
            // Other places must belong to the formation and leave the number of fighters within
            // the limit.
            if (!player.Hero(change.Hero) ||
                (change.Place > 0 && (!PLACES_Formation.Contains(change.Place) || !HasRoom(player, change))))
                return player.Send(PACKETID_SC_TacticalDeploymentChangePositonRet, quint8(1));
            Place(player, change);
            player.WorkOut(); // the bonds between those who fight
        });
    answers.Answer<quint32>(PACKETID_CS_TacticalDeployment_ChangeSkillReq, [](GamePlayer& player, quint32 skill) {
        Player::Of(player).Heros[0].Hero.SkillMounted = skill;
        player.Send(PACKETID_SC_TacticalDeploymentChangeSkillRet, quint8(0), skill);
    });
    answers.Answer<TAutoChangeForm>(
        PACKETID_CS_TacticalDeployment_AutoChangeForm, [](GamePlayer& connection, const TAutoChangeForm& request) {
            Player& player = Player::Of(connection);
            auto& forms = player.State<TAutoChangeForms>(u"TacticalDeployment"_s);
            // A hero may have got a new number since the form was saved. The numbers are renewed
            // before forms are listed, saved or applied, since they are compared with those of his
            // present heroes.
            for (TAutoChangeFormInfo& form : forms.Forms)
                for (TAutoChangeFormHeroInfo& hero : form.HeroInfo) hero.HeroId = player.PresentNumber(hero.HeroId);
            if (request.Type == TAutoChangeForm::TYPE_List)
                return player.Send(PACKETID_SC_TacticalDeployment_AutoChangeFormInfo, forms);
            const bool saves = request.Type == TAutoChangeForm::TYPE_Save;
            // Whatever is neither a list nor a save request counts as applying a form.
            if (saves) Save(player, forms.Forms, request.Value);
            else Apply(player, forms.Forms, request.Value);
            // A save is confirmed as TYPE_Changed, while applying returns the type that was asked
            // for. This answer follows the messages that Place has sent for the single moves.
            player.Send(PACKETID_SC_TacticalDeployment_AutoChangeForm, 0,
                        TAutoChangeForm{saves ? quint32(TAutoChangeForm::TYPE_Changed) : request.Type, request.Value});
        });
}
