/*
 * Portuguese texts for a hero's potential, trials, the rebirth realm and the summoned beasts.
 * Places are marked in more than one way: the patterns defined here count from %0, except
 * FORMAT_Own, which starts at %1, while four of the beast messages use a bare "&". Whoever fills a
 * text must therefore look at its marks first.
 */
#pragma once

#include "Resources/FixedList.h"
#include "Resources/Strings/STRING_PHRASES.h"

namespace STRING_TONGLING {
using STRING_PHRASES::FORMAT_Attribute, STRING_PHRASES::FORMAT_Gold, STRING_PHRASES::FORMAT_Silver;
// The potential has reached what a hero can have before his next reincarnation.
inline constexpr Text TONGLING_57 = u"Potencial no limite: o herói precisa renascer.";
inline constexpr Text TONGLING_58 = u"Potencial no limite: o herói precisa renascer pela segunda vez.";

// Trials: a reward, a breakthrough that failed or has no price, and what a practice costs in gold or in items.
inline constexpr Text TONGLING_37 = u"Prêmio: %0 x%1";
inline constexpr Text TONGLING_46 = u"A passagem falhou. Tente outra vez.";
inline constexpr Text TONGLING_47 = u"Não há grau mais alto.";
// The places are price, currency, number of practices, item and item count: "50 de ouro por 10
// práticas, ou Pedra x2".
inline constexpr Text TONGLING_50 = u"%0 de %1 por %2 práticas, ou %3 x%4";

// The rebirth realm: its turntable, its six samsara, and the hint of fights that run by themselves.
inline constexpr Text TONGLING_51 = u"Não há mais giros.";
inline constexpr Text TONGLING_52 = u"A roda gira depois da última prova de um caminho.";
inline constexpr Text TONGLING_53 = u"Os seis samsaras subiram um nível!";
inline constexpr Text TONGLING_54 = u"Faltam pergaminhos.";
inline constexpr Text TONGLING_100 =
    u"%0: luta sozinho até onde você já chegou.\nPrecisa do privilégio da noite de nível %1.";
// Three places with three difficulties each, so an entry sits at place times three plus
// difficulty. The infernal mountain is 1 * 3 + 2 = 5. The order of both place and difficulty has
// to be kept.
inline constexpr FixedList TONGLING_99{Text(u"Vale comum"),     Text(u"Vale difícil"),     Text(u"Vale infernal"),
                                       Text(u"Montanha comum"), Text(u"Montanha difícil"), Text(u"Montanha infernal"),
                                       Text(u"Abismo comum"),   Text(u"Abismo difícil"),   Text(u"Abismo infernal")};

// The window of the summoned beasts. An "&" is where a number goes.
inline constexpr Text TONGLING_16 = u"A fera é sua por & pontos de evolução.";
// An "&" is no numbered place, so it takes a plain text replacement: with 30 the end reads "Você
// ganhou 30 pontos."
inline constexpr Text TONGLING_17 = u"A fera evoluiu! Você ganhou & pontos.";
inline constexpr Text TONGLING_18 = u"A fera voltou à floresta e deixou & pontos.";
// Starts with a space because the name of the one who gained the experience goes in front.
inline constexpr Text TONGLING_19 = u" ganhou & de experiência.";
inline constexpr Text TONGLING_60 = u"O treino acaba mais cedo.";
inline constexpr Text TONGLING_65 = u"Esta fera está treinando.";
inline constexpr Text TONGLING_66 = u"Esta fera está na formação.";
inline constexpr Text TONGLING_69 = u"Os novos atributos ficam.";
inline constexpr Text TONGLING_71 = u"Esta fera está treinando: os atributos mudam depois.";
inline constexpr Text TONGLING_72 = u"Uma fera devorou a outra e ficou mais forte.";
// TONGLING_75 has the same wording under another name, so a change to one has to be repeated in
// the other to keep them alike.
inline constexpr Text TONGLING_74 = u"Abre no nível %0.";
inline constexpr Text TONGLING_75 = u"Abre no nível %0.";
// The price is %0 although it is printed last: 50 and "Apito" give "Comprar Apito por 50 de ouro?"
inline constexpr Text TONGLING_89 = u"Comprar %1 por %0 de ouro?";
inline constexpr Text TONGLING_90 = u"As pedras estão na mochila.";
inline constexpr Text TONGLING_91 = u"Alimentar esta fera por %0 de ouro?";
inline constexpr Text TONGLING_K = u"Todos os espaços já estão abertos.";
// A beast that is ready to evolve gains nothing from training, so this gives the reason for a
// refusal.
inline constexpr Text TONGLING_o = u"Esta fera pode evoluir: ela não treina mais.";
inline constexpr Text TONGLING_PUTONGPEIYANG = u"Treino leve";
inline constexpr Text TONGLING_PZHONGJIPEIYANG = u"Treino duro";
inline constexpr Text TONGLING_PZGAOJIPEIYANG = u"Treino noturno";

// Six captions told apart by position, from 0 for Formação to 5 for Devorar.
inline constexpr FixedList STRINGS_Tabs{Text(u"Formação"), Text(u"Feras"),   Text(u"Treino"),
                                        Text(u"Evolução"), Text(u"Prática"), Text(u"Devorar")};
inline constexpr Text FORMAT_Level = u"Nv. %0";
// The last percent sign is literal: level 3 and 15 read "Contrato de nível 3: feras +15%".
inline constexpr Text FORMAT_Contract = u"Contrato de nível %0: feras +%1%";
inline constexpr Text STRING_ContractUp = u"O contrato ficou mais forte.";
inline constexpr Text STRING_NoAttributes = u"Nenhum atributo ainda.";
// Counts from %1, unlike its neighbours: attack, defence, then life.
inline constexpr Text FORMAT_Own = u"Ataque +%1 · Defesa +%2 · Vida +%3";
inline constexpr Text FORMAT_Release = u"Soltar %0? Ela não volta.";
inline constexpr Text STRING_Collect = u"Recolher";
inline constexpr Text STRING_Hurry = u"Apressar";
inline constexpr Text STRING_Finish = u"Terminar já";
inline constexpr Text STRING_OpenCell = u"Abrir";
inline constexpr Text STRING_DropHere = u"Arraste uma fera para cá";
inline constexpr Text FORMAT_Training = u"%0: %1";
inline constexpr Text STRING_Done = u"Pronto!";
// The silver price closes the line so that FORMAT_AndGold, which begins with a space, can be
// appended when gold is due as well: "500 de prata e 10 de ouro".
inline constexpr Text FORMAT_Mode = u"%0 · %1 EXP em %2 · %3 de prata";
inline constexpr Text FORMAT_AndGold = u" e %0 de ouro";
// %1 is the time that one whistle takes off. The pattern adds no unit, so the argument must
// include it.
inline constexpr Text FORMAT_Whistles = u"Apitos de treino: %0 · “Apressar” gasta um e tira %1";
inline constexpr Text STRING_NoWhistles = u"Você não tem apitos de treino. Ir à loja?";
inline constexpr Text FORMAT_Finish = u"Terminar este treino por %0 de ouro?";
// %0 is the name of a pace and the entries of STRINGS_Options fit it: "Treinar em Ritmo forte por
// 20 de ouro e 500 de prata?"
inline constexpr Text FORMAT_Pace = u"Treinar em %0 por %1 de ouro e %2 de prata?";
inline constexpr Text FORMAT_Wash = u"Sortear novos atributos por %0 de ouro?";
inline constexpr Text FORMAT_OpenCell = u"Abrir este lugar de treino por %0 de ouro?";
inline constexpr Text FORMAT_Stones = u"Pedras de treino: %0 · cada uma dá %1 de experiência";
// The order matters: %0 is the beast that stays and %1 the one that is lost for good. Swapped
// arguments would make the player agree to the wrong loss. %2 must bring its currency along.
inline constexpr Text FORMAT_Devour = u"%0 devora %1, que some para sempre. O preço é %2. Continuar?";
// Told apart by position, from 0 for the normal pace to 3 for the triple one.
inline constexpr FixedList STRINGS_Options{Text(u"Ritmo normal"), Text(u"Ritmo forte"), Text(u"Ritmo dobrado"),
                                           Text(u"Ritmo triplo")};
// %0 is the present form and %1 the next. Evolving sets the level back to 1, so the player is
// asked first.
inline constexpr Text FORMAT_Evolve = u"%0 vira %1 e recomeça no nível 1. Continuar?";
inline constexpr Text FORMAT_EvolveAt = u"Evolui no nível %0.";
inline constexpr Text STRING_NoEvolution = u"Não há forma mais alta.";
inline constexpr Text STRING_Evolve = u"Evoluir";
inline constexpr Text FORMAT_Points = u"%0 pontos";
inline constexpr Text STRING_Buy = u"Comprar";
inline constexpr Text STRING_Feed = u"Alimentar";
// Labels the beast that is %0 in FORMAT_Devour, while STRING_Eaten labels %1.
inline constexpr Text STRING_Eater = u"Quem vai crescer";
inline constexpr Text STRING_Eaten = u"Quem vai sumir";
} // namespace STRING_TONGLING
