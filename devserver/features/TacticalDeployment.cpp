#include "Processors/Game/Lobby/TacticalDeployment/TacticalDeploymentPackets.h"
#include "devserver/Player.h"
#include "devserver/game/GameAnswers.h"

using namespace CONST_NETWORK;

void AnswersTacticalDeployment(GameAnswers& answers) {
    answers.Answer<TChangePosition>(
        PACKETID_CS_TacticalDeployment_ChangePositionReq, [](GamePlayer& player, const TChangePosition& change) {
            Player& state = Player::Of(player);
            THeroRecordPacket* hero = state.Hero(change.Hero);
            if (!hero) return player.Send(PACKETID_SC_TacticalDeploymentChangePositonRet, quint8(1));
            for (THeroRecordPacket& each : state.Heros)
                if (change.Place > 0 && each.Hero.FightPosition == change.Place)
                    each.Hero.FightPosition = hero->Hero.FightPosition;
            hero->Hero.FightPosition = change.Place;
            for (THeroRecordPacket& each : state.Heros) each.Hero.Mounted = each.Hero.FightPosition > 0;
            player.Send(PACKETID_SC_TacticalDeploymentChangePositonRet, quint8(0), change);
        });
    answers.Answer<quint32>(PACKETID_CS_TacticalDeployment_ChangeSkillReq, [](GamePlayer& player, quint32 skill) {
        Player::Of(player).Heros[0].Hero.SkillMounted = skill;
        player.Send(PACKETID_SC_TacticalDeploymentChangeSkillRet, quint8(0), skill);
    });
    answers.Answer<TAutoChangeForm>(
        PACKETID_CS_TacticalDeployment_AutoChangeForm, [](GamePlayer& player, const TAutoChangeForm& request) {
            auto& forms = Player::Of(player).State<TAutoChangeForms>(u"TacticalDeployment"_s);
            if (request.Type == TAutoChangeForm::TYPE_List)
                return player.Send(PACKETID_SC_TacticalDeployment_AutoChangeFormInfo, forms);
            if (request.Type == TAutoChangeForm::TYPE_Save && forms.Forms.size() < 3) {
                TAutoChangeFormInfo form;
                form.FormId = request.Value;
                forms.Forms += form;
            }
            const bool saved = request.Type == TAutoChangeForm::TYPE_Save;
            player.Send(PACKETID_SC_TacticalDeployment_AutoChangeForm, 0,
                        TAutoChangeForm{saved ? quint32(TAutoChangeForm::TYPE_Changed) : request.Type, request.Value});
        });
}
