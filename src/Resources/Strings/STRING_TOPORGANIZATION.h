/*
 * Portuguese texts that lead a guild from sign-up through its matches to reports and bets. Many
 * are rich text with font tags, and some are fragments whose tag is closed only by a later
 * fragment, so they must be joined in the right order. Places to fill count from %0, and a STRING_
 * name may have them too. In the lists, the position of an entry stands for a state or a choice.
 */
#pragma once

#include "Resources/FixedList.h"

// The war of guilds: the weekly qualifier, the selection, the finals and the bets.
namespace STRING_TOPORGANIZATION {
// Signing up, and the line-up.
inline constexpr Text STRING_OrgRanking = u"Posição na eliminatória: %0";
inline constexpr Text FORMAT_FinalRank = u"Posição %0";
// Ends in a space because the value is appended, as with STRING_WarStatus.
inline constexpr Text STRING_OrganizationName = u"Minha guilda: ";
inline constexpr Text STRING_WarStatus = u"Estado da batalha: ";
inline constexpr Text STRING_MyOrg = u"Sua guilda";
inline constexpr Text STRING_JoinQuest = u"Depois da inscrição a escalação não muda mais. Continuar? ";
inline constexpr Text STRING_ApplyConfirm =
    u"Ao enviar, sua guilda entra na eliminatória com esta escalação, sem poder mudar. Continuar? ";
// %0 counts the guild members who have not signed up. The two literals form one string, so the
// space at the end of the first has to stay.
inline constexpr Text FORMAT_RestPeople = u" %0 jogadores da sua guilda não se inscreveram na batalha. Depois da "
                                          u"inscrição os companheiros não mudam mais. Confirmar? ";
inline constexpr Text STRING_NoJoinMember = u"Escolha os companheiros de batalha!";
// The limits, 5 here and 50 in the next text, are written out, so a change of the rule needs new
// wording too.
inline constexpr Text STRING_JoinMemberMinLimited = u"São precisos pelo menos 5 companheiros de batalha!!!";
inline constexpr Text STRING_JoinMemberMaxLimited = u"Mais de 50 companheiros de batalha!!! ";
inline constexpr Text FORMAT_LevelLitmited = u"A guilda precisa chegar ao Nv. %0 para se inscrever! ";
inline constexpr Text STRING_OrgLevelLimited = u"A guilda precisa do Nv.%0 para entrar na batalha de guildas!!";
inline constexpr Text STRING_NoOrganization = u"Entre numa guilda primeiro";
inline constexpr Text STRING_ApplyExccess = u"Inscrição feita! ";
inline constexpr Text STRING_ApplyProcessionData = u"Escalação enviada!";
inline constexpr Text FORMAT_WhoApply = u"Inscrição feita por ”%0”";
inline constexpr Text STRING_NoOrgJoin = u"Nenhuma guilda participa desta eliminatória ";
// Follows a count of ten thousands: 5 in front of it reads "5x10 mil de Prata", which is 50,000
// silver.
inline constexpr Text STRING_SilverCoin = u"x10 mil de Prata";

// Schedule and phases.
inline constexpr Text STRING_BattleStart =
    u"<font color = '#FFFF00'>A eliminatória começa às 18:30, toda quarta-feira </font>";
// Day and hour are part of the wording, so they do not follow a change of the schedule by
// themselves.
inline constexpr Text STRING_GVG2BattleStart =
    u"<font color = '#FFFF00'>A Seletiva começa às 18:30 toda sexta-feira</font>";
inline constexpr Text STRING_MatchNotStart = u"A partida não começou";
inline constexpr Text STRING_UnEnterFinalMatch = u"O campeão final ainda não saiu";
inline constexpr Text STRING_LastWeekRank = u"Ranking da semana passada";
inline constexpr Text STRING_LastWeekRankBlank = u"Não houve partida na semana passada!";
// STRING_OnlyOneOrgLook has the same wording under a second name, so edit both if they are to stay
// alike.
inline constexpr Text STRING_OnlyOneOrg = u"Equipes insuficientes";
inline constexpr Text STRING_OnlyOneOrgLook = u"Equipes insuficientes";
inline constexpr Text STRING_NoWar = u"Esta luta não existe";
inline constexpr Text STRING_Battling = u"Em batalha";
inline constexpr Text FORMAT_Circle = u"Rodada: %0";

// The selection stage.
inline constexpr Text STRING_GVG2Status_UnOpen = u"A partida ainda não começou";
inline constexpr Text STRING_GVG2Status_UnEnter = u"Fora do ranking";
inline constexpr Text STRING_GVG2Status_HasJoin = u"Inscrito";
inline constexpr Text STRING_GVG2Status_UnJoin = u"Ainda não inscrito";
inline constexpr Text STRING_GVG2Status_Battling = u"Em batalha";
inline constexpr Text STRING_GVG2Status_Lose = u"Eliminado";
inline constexpr Text STRING_GVG2Status_EnterNext = u"Classificado";

// By the state or the choice that they name.
inline constexpr FixedList STRING_EnterNextOrOut{u"Classificado", u"Eliminado"};
inline constexpr FixedList STRING_IsApplyVec{u"Sem inscrição", u"Inscrito"};
// Index 0 offers the sign-up, index 1 the choice of companions.
inline constexpr FixedList STRING_TextSwitch{u"Inscrever na batalha", u"Companheiros de batalha"};
inline constexpr FixedList STRING_IsCommitData{u"Dados padrão", u"Enviado"};
// Shares "Enviado" at index 1 with STRING_IsCommitData, but index 0 is an invitation to send here
// and a state there.
inline constexpr FixedList STRING_IsApplyData{u"Enviar escalação", u"Enviado"};
// Index 0 announces the Wednesday round, 1 tells a guild that it did not qualify, and 2 announces
// the Friday final between servers.
inline constexpr FixedList STRING_GVG2OpenTime{u"A Conquista Ninja começa às 19:30 toda quarta-feira",
                                               u"A guilda não se classificou para a Conquista Ninja",
                                               u"A final entre servidores começa às 19:30 toda sexta-feira"};
// From best to worst: 0 goes on to the next round, 1 drops to the losers' bracket, 2 is out.
inline constexpr FixedList STRING_ORGSTATUS{u"Entrar na próxima rodada", u"Entrar na chave dos perdedores",
                                            u"Eliminado"};
// Eight states by index. The winners' bracket stands at both 3 and 5 and the losers' bracket at
// both 2 and 6, so a text cannot be traced back to one state. Removing the repeated entries would
// shift the states behind them.
inline constexpr FixedList STRING_GVG3WarStatus{u"A partida ainda não começou",
                                                u"Fora do ranking",
                                                u"Chave dos Perdedores",
                                                u"Chave dos Vencedores",
                                                u"Em batalha",
                                                u"Chave dos Vencedores",
                                                u"Chave dos Perdedores",
                                                u"Equipes classificadas insuficientes"};
// Index 0 invites a bet, 1 confirms one, 2 only lets the player look.
inline constexpr FixedList STRING_BetStatus{u"Apostar", u"Aposta feita", u"Ver"};
// These are unsigned numbers, not texts: the third choice, index 2, stakes 200.
inline constexpr FixedList STRING_BetType{50u, 100u, 200u}; // gold
// Index 0 is for a guild that took part and has a place for its rank. Index 1 is for one that did
// not and has nothing to fill.
inline constexpr FixedList FORMAT_FirstMatchEnd{
    u"<font color = '#FFFF00'>A eliminatória de guildas desta semana acabou. Sua guilda ficou na posição %0! Veja os "
    u"detalhes no relatório da guilda ou no pessoal </font>",
    u"<font color = '#FFFF00'>A eliminatória de guildas desta semana acabou. Sua guilda não participou! </font>"};
// Index 0 is the winners' bracket, 1 the losers' bracket and 2 elimination. The first two name the
// best 16 in fixed wording.
inline constexpr FixedList STRING_GVG2End{
    u"<font color = '#FFFF00'>A Seletiva acabou e sua guilda está entre as 16 melhores da Chave dos Vencedores!</font>",
    u"<font color = '#FFFF00'>A Seletiva acabou e sua guilda está entre as 16 melhores da Chave dos Perdedores!</font>",
    u"<font color = '#FFFF00'>A Seletiva acabou e sua guilda foi eliminada.</font>"};
inline constexpr Text FORMAT_HasBet = u"Aposta feita \n%0 de Ouro";

// Reports, as marked-up text.
inline constexpr Text FORMAT_WatchReport =
    u"<font color = '#0099FF'><u><a href='event:%0'>Ver relatório da batalha </a></u></font>";
// The colour comes first and the name second, as in FORMAT_Organization. The colour lands inside
// the quotes of the tag, so it must be a bare value such as #00FF00.
inline constexpr Text FORMAT_Player = u"<font color='%0'>%1</font>";
inline constexpr Text FORMAT_Organization = u"<font color='%0'>(%1)</font>";
// Takes a colour, the length of the streak and the health left. The percent sign behind %2 is
// literal, so 35 shows as "35%", followed by a tab.
inline constexpr Text FORMAT_Win = u"<font color='#FFFFFF'>fez <font color = '%0'>%1 vitórias seguidas</font> com "
                                   u"<font color = '#00FF00'>%2%\t</font></font>de HP restante";
// The loser is %0 and the winner %1, while %2 is the final place of the loser.
inline constexpr Text FORMAT_Defeated =
    u"<font color='#00FF00'>%0</font><font color='#FFFFFF'> perdeu para </font><font color='#00FF00'>%1</font><font "
    u"color='#FFFFFF'> e ficou na posição %2. </font>";
inline constexpr Text STRING_Win = u"<font color='#FFFFFF'>derrotou</font>";
// Begins with a comma because it continues a sentence about a player.
inline constexpr Text STRING_ThreeWins =
    u"<font color = '#FF0000'>, deixou o campo de batalha com três vitórias seguidas!</font>";
inline constexpr Text FORMAT_OrgWin = u"A guilda %0 venceu";
// %0 to %2 describe the winner, %3 to %5 the loser in the same layout, and %6 is the winner's
// remaining health in percent.
inline constexpr Text FORMAT_PersonalReport =
    u"<font color='#FFFFFF'><font color = '#FF6600'>%0</font>(%1,<font color = '#00FF00'>%2</font>) derrotou <font "
    u"color = '#FF6600'>%3</font>(%4,<font color = '#00FF00'>%5</font>), com %6% de HP restante</font>";
// %4 completes the sentence after "e sua guilda", so it must be a phrase with a verb and not just
// a name or a number.
inline constexpr Text FORMAT_OrgReport =
    u"<font color='#FFFFFF'>A guilda <font color = '#FF6600'>%0</font> (%1) derrotou a guilda <font color = "
    u"'#FF6600'>%2</font> (%3), e sua guilda %4.</font>";
// Opens a font tag that STRING_Rank closes. STRING_Top3 belongs between them, followed by the
// position, so leaving out the last part would leave the tag open.
inline constexpr Text STRING_Congratulations = u"<font color = '#FFFF00'>Parabéns!";
inline constexpr Text STRING_Top3 = u"ficou na posição ";
inline constexpr Text STRING_Rank = u"nesta eliminatória!!</font>";
} // namespace STRING_TOPORGANIZATION
