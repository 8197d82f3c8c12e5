/*
 * Gathers Portuguese texts that many screens use, and the lookup functions that pick names from
 * them. Several tables are read by position, so their order is part of their meaning: an entry may
 * be reworded, but moving it changes what a code shows. STRINGS_BASEATTRIBUTENAMES repeats some
 * names, HP among them, so a name doesn't lead back to one code. Many texts are only pieces, and
 * their colons and outer spaces are there for what the caller adds. The constants are inline, so
 * every source file that includes them shares one object.
 */
#pragma once

#include "Resources/FixedList.h"

// Texts that many screens share. %0, %1 and so on are arguments; the caller replaces %count% itself.
namespace STRING_COMMON {
inline constexpr Text COMMON_NONE = u"Nenhum";
inline constexpr Text COMMON_ResKey = u"GTRes_Skill_";
inline constexpr Text COMMON_OPENVIPTIP = u"Libera no VIP %count%";
// The abbreviation is already in the text, so only the bare number replaces %count%: 30 gives
// "Libera no Nv.30".
inline constexpr Text COMMON_OPENLEVELTIP = u"Libera no Nv.%count%";
inline constexpr Text COMMON_CONFIRM = u"Ok";
inline constexpr Text COMMON_REFRESH = u"Atualizar";
inline constexpr Text COMMON_DROPPED = u"Você foi desconectado...\nClique em Ok para recarregar a página.";
// Silence is not a refusal: the server may have carried the request out. The text therefore sends
// the player to look first, since repeating a purchase, for instance, could pay for it twice.
// Don't reword it as a failure.
inline constexpr Text COMMON_UNANSWERED = u"O servidor ainda não respondeu, e o seu pedido pode valer mesmo assim.\n"
                                          u"Antes de pedir de novo, veja se ele já foi atendido.";
inline constexpr Text COMMON_BACKPACK_USESUCCESS = u"Usado com sucesso";
inline constexpr Text FormatString_FamilyPromotString = u"Entrar em %0?";
// The notice after joining, while FormatString_FamilyPromotString is the question before it; %0 is
// the name of what is joined in both.
inline constexpr Text FormatString_FamilyServerBackPromotString = u"Parabéns! Você entrou em %0!";
inline constexpr Text TYPE_PLACE_MainCity = u"Cenas Principais";
// %count% is the size of the ranking: 10 gives "Top 10".
inline constexpr Text TYPE_Rank = u"Top %count%";
inline constexpr Text STRING_Thousand = u"K";
inline constexpr Text STRING_GrowUpRate = u"Tx. de Crescimento";
inline constexpr Text STRING_EndTime = u"Contagem:";
inline constexpr Text STRING_PassFreshGuide =
    u"Parabéns! Você concluiu todas as missões de iniciante! Agora aproveite o jogo!";
// Ends in a colon because the name that is taken comes after it.
inline constexpr Text STRING_NameRepeat = u"Nome já existe:";
// Breaks off before the new quality, which the caller has to append; the text doesn't even end in
// a space.
inline constexpr Text STRING_HeroUpgrade = u"Parabéns! A qualidade do seu personagem subiu para";
inline constexpr Text STRING_CanReward = u"Pode resgatar:";
inline constexpr Text STRING_NextCanReward = u"Próximo resgate:";
// %0 is shown in its own colour, with the invitation to enter the game in white behind it. The
// closing line break lets several such lines be strung together. The font tags need a field that
// reads markup; in plain text they would be visible.
inline constexpr Text STRING_VIRTUALNAMES =
    u"<font color = '#FFCC33'>%0</font><font color = '#FFFFFF'>   Entrar no jogo</font>\n";
inline constexpr Text STRING_Backage = u"Mochila";
inline constexpr Text STRING_Lock_Add = u"Confirmar Bloqueio";
inline constexpr Text STRING_Lock_Dec = u"Remover Bloqueio";
inline constexpr Text STRING_Lock_Sure = u"Ok";
// Has a space on both sides because it stands between two other pieces, the thing and its price.
inline constexpr Text COMMON_COST = u" custa ";
inline constexpr Text COMMON_KESTORTIME = u"Hora Kestor:";
// %0 is a number of emblems, the same "Emblema Ninja" that ITEMNAME_TeamBattlePoint names. The
// "(s)" covers one and many, so no separate plural is needed.
inline constexpr Text FORMAT_CHARGEITEM = u"Gastar %0 Emblema(s) Ninja para trocar?";
// The zero is a fixed part of the wording and not an argument, so this fits only the state without
// stars.
inline constexpr Text SixFary_NameSpecial_Show = u"Caminho Preta 0 Estrela";
inline constexpr Text SixFary_Recommend_Power = u"Poder de combate recomendado:";
// The limit of one is written into the text, and %0 is only the count in front of it: 1 gives
// "1/1". If the daily limit changes, this text has to change with it.
inline constexpr Text SixFary_TodayChallengeTimes = u"Desafios de hoje: %0/1";
inline constexpr Text SixFary_GetProperty = u"Parabéns! Você recebeu atributos: %0 %1";
inline constexpr Text STRING_FourActivity_String = u"Não é possível entrar com o evento em andamento.";
// Takes no argument despite its name: the number is joined on by the caller, unlike the
// FORMAT_Level texts of other namespaces, which have places for it. The same holds for FORMAT_VIP.
inline constexpr Text FORMAT_Level = u"Nv.";
inline constexpr Text FORMAT_VIP = u"VIP";
inline constexpr Text STRING_SHUOMING = u"Clique no ícone para resgatar";
inline constexpr qint32 CHANGE_USESUCCESS = 70100124; // row of the system texts

// The units are in the singular only, so a count such as 3 put before "Dia" doesn't get a plural
// from here.
inline constexpr Text TYPE_TIME_Year = u"Ano";
inline constexpr Text TYPE_TIME_Day = u"Dia";
inline constexpr Text TYPE_TIME_Hour = u"Hora";
inline constexpr Text TYPE_TIME_Minute = u"Minuto";
inline constexpr Text TYPE_TIME_Second = u"Segundo";

inline constexpr Text TYPE_PROFESSION_NONE = u"Sem limite";
inline constexpr Text TYPE_PROFESSION_AGILITY = u"Ninjutsu";
inline constexpr Text TYPE_PROFESSION_DEFENDING = u"Grande Jutsu";
inline constexpr Text TYPE_PROFESSION_INTELLECT = u"Genjutsu";
inline constexpr Text TYPE_PROFESSION_STRENGTH = u"Taijutsu";
// Reads the same as TYPE_PROFESSION_INTELLECT. Two professions therefore look alike on screen, and
// code that has to tell them apart must compare their codes, not these texts.
inline constexpr Text TYPE_PROFESSION_WARLOCK = u"Genjutsu";
inline constexpr Text TYPE_PROFESSION_BOOS = u"Besta";
inline constexpr Text TYPE_PROFESSION_Defend = u"Guarnição";
inline constexpr Text TYPE_PROFESSION_Traitor = u"Ninja Rebelde";
// The index is the profession code itself: entry 0 means no restriction, and the last three are
// not professions of heroes. GetProfessionType reads only the part from agility to warlock and
// gives "" for the others, so code that wants "Sem limite" or "Besta" has to read this table
// directly with an index it knows to be from 0 to 8.
inline constexpr FixedList TYPE_PROFESSIONS{
    TYPE_PROFESSION_NONE,      TYPE_PROFESSION_AGILITY,  TYPE_PROFESSION_DEFENDING,
    TYPE_PROFESSION_INTELLECT, TYPE_PROFESSION_STRENGTH, TYPE_PROFESSION_WARLOCK,
    TYPE_PROFESSION_BOOS,      TYPE_PROFESSION_Defend,   TYPE_PROFESSION_Traitor};

inline constexpr Text NOTENOUGH_Coin = u"Prata insuficiente";
inline constexpr Text NOTENOUGH_Gold = u"Ouro insuficiente";
inline constexpr Text NOTENOUGH_Vouchers = u"Cupons insuficientes";
inline constexpr Text NOTENOUGH_Integral = u"Pontos insuficientes";
inline constexpr Text NOTENOUGH_Military = u"Vitalidade insuficiente";
inline constexpr Text NOTENOUGH_Soul = u"Almas ninja insuficientes";
inline constexpr Text NOTENOUGH_Level = u"Nível muito baixo";
inline constexpr Text NOTENOUGH_Vip = u"Nível VIP muito baixo";
// For the same lack as NOTENOUGH_Gold, but it also sends the player to recharge.
inline constexpr Text GOTO_RECHARGE = u"Ouro insuficiente. Vá recarregar";
// Answers a typed amount of zero, not a lack of something, although it stands among the shortages.
inline constexpr Text NOTENOUGH_Niemi = u"O refino de alma não pode ser 0. Digite de novo.";

// Rewards and items.
inline constexpr Text ITEMNAME_Coin = u"Prata";
// Many of these names fill the reward table behind GetFixedItemName. That table is constexpr, so
// the names it uses must stay constexpr too.
inline constexpr Text ITEMNAME_Gold = u"Ouro";
inline constexpr Text ITEMNAME_Vouchers = u"Cupom";
inline constexpr Text ITEMNAME_Integral = u"Pontos";
// Stands for two kinds of reward: type 0 with codes 14820011 to 14820015, and type 7 with code 3.
// The purple and golden souls are shared in the same way, so a new wording shows up in both.
inline constexpr Text ITEMNAME_BlueSoul = u"Alma Ninja Azul";
inline constexpr Text ITEMNAME_PurpleSoul = u"Alma Ninja Roxa";
inline constexpr Text ITEMNAME_GoldenSoul = u"Alma Ninja Dourada";
// The player reads "Pedra Suprema", not a soul as the constant's name suggests. Given for type 0
// with code 14820051 and for type 14 with code 22.
inline constexpr Text ITEMNAME_OrangeSoul = u"Pedra Suprema";
inline constexpr Text ITEMNAME_Exp = u"EXP";
inline constexpr Text ITEMNAME_Military = u"Vitalidade";
inline constexpr Text ITEMNAME_Prestige = u"Prestígio";
inline constexpr Text ITEMNAME_Soul = u"Hab. S";
inline constexpr Text ITEMNAME_RedSoul = u"Alma Ninja Vermelha";
inline constexpr Text ITEMNAME_OrganizationExp = u"EXP de Legião";
inline constexpr Text ITEMNAME_VIPLevel = u"Nível VIP";
inline constexpr Text ITEMNAME_Mount = u"Cavalinho Branco";
inline constexpr Text ITEMNAME_Spirit = u"Espírito do Senhor da Guerra";
inline constexpr Text ITEMNAME_ColorSoul = u"Alma Colorida";
inline constexpr Text ITEMNAME_WindSoul = u"Alma do Belzan";
inline constexpr Text ITEMNAME_WaterSoul = u"Alma do Pirzan";
inline constexpr Text ITEMNAME_DustSoul = u"Alma do Gorzan";
inline constexpr Text ITEMNAME_ThunderSoul = u"Alma do Mulzan";
inline constexpr Text ITEMNAME_FireSoul = u"Alma do Vorzan";
inline constexpr Text ITEMNAME_FourthSoul = u"Alma do Quarto Vorzan";
inline constexpr Text ITEMNAME_FirstSoul = u"Alma do Primeiro Vorzan";
inline constexpr Text ITEMNAME_Token = u"Ordem de Desafio";
inline constexpr Text ITEMNAME_SpiritGeneral = u"Espírito do Universo";
inline constexpr Text ITEMNAME_SpiritFire = u"Espírito do Fogo";
inline constexpr Text ITEMNAME_SpiritWind = u"Espírito do Vento";
inline constexpr Text ITEMNAME_SpiritWater = u"Espírito da Água";
inline constexpr Text ITEMNAME_SpiritGold = u"Espírito do Metal";
inline constexpr Text ITEMNAME_SpiritShadow = u"Espírito da Sombra";
inline constexpr Text ITEMNAME_SpiritEarth = u"Espírito da Terra";
inline constexpr Text ITEMNAME_SpiritThunder = u"Espírito do Trovão";
inline constexpr Text ITEMNAME_SpiritWood = u"Espírito da Madeira";
// Also the fallback of type 15: a code with no name of its own ends here. Since types 13 and 14
// pass their unknown codes on to 15, type 13 with code 99 is called "Emblema Ninja" as well.
inline constexpr Text ITEMNAME_TeamBattlePoint = u"Emblema Ninja";
inline constexpr Text ITEMNAME_TransmigrationTrialPoint_1 = u"Ponto 1-RI";
inline constexpr Text ITEMNAME_TransmigrationTrialPoint_2 = u"Ponto 2-RI";
// Found under type 21 with code 40. Type 17 passes its unknown codes on to 21, so 17 with code 40
// gives this name too.
inline constexpr Text ITEM_JORVANE = u"Vigor";
// Brings its own colon, unlike the other item names, because a number is meant to follow. Code
// that puts a colon after each name would show two.
inline constexpr Text ITEM_CHALLENGE_HURT = u"Dano:";
// This name and the four after it have no row in the table of GetFixedItemName, so callers have to
// use the constants directly.
inline constexpr Text ITEMNAME_Gold_Or_Vouchers = u"Ouro ou Cupom";
inline constexpr Text ITEMNAME_Exp_sevrin = u"EXP de Sevrin";
inline constexpr Text ITEMNAME_Nature = u"Fada";
inline constexpr Text ITEMNAME_MagicTone = u"Pedra de Encantamento";
inline constexpr Text ITEMNAME_Tittle = u"Título";

// By the player's clan.
inline constexpr FixedList FamilyNames{u"Nenhum", u"Clã Pelmor", u"Clã Dravik", u"Clã Olvar"};
// By the target of a point of the star map, from 1: one less is the index.
inline constexpr FixedList TargetName{u"Capitão ", u"Vanguarda ", u"Atacante ", u"Suporte "};
// By the state of an activity's button.
inline constexpr FixedList STRING_ButtonStateVect{u"Não iniciado", u"Inscrever", u"Batalha",
                                                  u"Encerrado",    u"Inscrito",  u"Inscrições encerradas"};
// Two attacks, two defences, then HP and speed. This short order is its own: physical attack is
// entry 0 here but 9 in STRINGS_BASEATTRIBUTENAMES.
inline constexpr FixedList STRING_AttributesNijiaStar{
    u"Ataque Físico", u"Ataque de Estratégia", u"Defesa Física", u"Defesa de Estratégia", u"HP", u"Velocidade"};
// Runs parallel to STRING_KingSouls and STRING_KingHeros, ten entries each. Index 5 gives "Estrela
// do Quarto Vorzan", "Alma do Quarto Vorzan" and "Quarto Vorzan", so a new hero needs an entry at
// the same place in all three.
inline constexpr FixedList STRING_NijiaStars{u"Estrela do Belzan",          u"Estrela do Pirzan",
                                             u"Estrela do Gorzan",          u"Estrela do Mulzan",
                                             u"Estrela do Vorzan",          u"Estrela do Quarto Vorzan",
                                             u"Estrela do Primeiro Vorzan", u"Estrela do Segundo Gorzan",
                                             u"Estrela do Sexto Vorzan",    u"Estrela do Sétimo Vorzan"};
// The last three entries are the same on purpose of position: heroes 7 to 9 share the colourful
// soul, and the repeats keep the length equal to that of the hero list.
inline constexpr FixedList STRING_KingSouls{
    u"Alma do Belzan",        u"Alma do Pirzan",          u"Alma do Gorzan", u"Alma do Mulzan", u"Alma do Vorzan",
    u"Alma do Quarto Vorzan", u"Alma do Primeiro Vorzan", u"Alma Colorida",  u"Alma Colorida",  u"Alma Colorida"};
inline constexpr FixedList STRING_KingHeros{u"Belzan",       u"Pirzan",        u"Gorzan",          u"Mulzan",
                                            u"Vorzan",       u"Quarto Vorzan", u"Primeiro Vorzan", u"Segundo Gorzan",
                                            u"Sexto Vorzan", u"Sétimo Vorzan"};
inline constexpr FixedList STRING_BloodSoul{u"Jade de Sangue", u"Jade da Alma", u"Jade do Espírito", u"Jade do Sábio"};
// Mixes three kinds: entries 0 to 4 are attributes, 5 to 7 roles in the team, and 8 is the whole
// army.
inline constexpr FixedList STRING_NewString{u"Força",    u"Agilidade", u"INT",     u"Vigor",          u"Orvandi",
                                            u"Atacante", u"Vanguarda", u"Suporte", u"Todo o Exército"};
// Agrees with STRING_NewString in the first four entries only. Index 4 is a whole sentence here,
// so a field for it needs more room than one for "Vigor".
inline constexpr FixedList STRINGS_SPECIAL_JADE_ATTRS{
    u"Força",
    u"Agilidade",
    u"INT",
    u"Vigor",
    u"Reduz a chance de sucesso das habilidades de controle do inimigo",
    u"Tx. de Dano",
    u"Tx. de E.Dano"};
// Not in the order of STRINGS_BASEATTRIBUTENAMES: Chakra is 1 here and 2 there, so an index for
// one table must not be used on the other. "Vigor" stands at both 3 and 5.
inline constexpr FixedList STRINGS_OVERLAYERBASEATTRIBUTENAMES{u"Força",          u"Chakra",
                                                               u"Agilidade",      u"Vigor",
                                                               u"Velocidade",     u"Vigor",
                                                               u"Ataque Físico",  u"Ataque de Estratégia",
                                                               u"Defesa Física",  u"Defesa de Estratégia",
                                                               u"Tx. de Acerto",  u"Tx. de Esquiva",
                                                               u"Tx. de Crítico", u"Tx. de Bloqueio",
                                                               u"Tx. de Golpe",   u"Tx. de Auxílio",
                                                               u"Tx. de ATQ E",   u"Tx. de Contra-ataque"};
// In the order of CONST_COMMON::BASEATTRIBUTENAMES.
inline constexpr FixedList STRINGS_BASEATTRIBUTENAMES{
    u"Força",
    u"Agilidade",
    u"Chakra",
    u"Vigor",
    u"Velocidade",
    u"Crescimento de Força",
    u"Crescimento de Agilidade",
    u"Crescimento de Chakra",
    u"Crescimento de Vigor",
    u"Ataque Físico",
    u"Defesa Física",
    u"Ataque à Distância",
    u"Defesa à Distância",
    u"Ataque de Estratégia",
    u"Defesa de Estratégia",
    u"Tx. de Acerto",
    u"Tx. de Esquiva",
    u"Tx. de Crítico",
    u"Tx. de Bloqueio",
    u"Tx. de Golpe",
    u"Tx. de Auxílio",
    u"Tx. de dano",
    u"Tx. de E.Dano",
    u"Tx. de ATQ E",
    u"Tx. de Contra-ataque",
    u"Tx. de Ataque",
    u"Tx. de Defesa",
    u"Tx. de Recuperação",
    u"HP",
    u"HP máximo",
    u"Aumenta a chance de sucesso das habilidades de atordoar aliadas",
    u"Reduz a chance de sucesso das habilidades de atordoar inimigas",
    u"Aumenta o efeito de redução de fúria dos aliados",
    u"Reduz o efeito de redução de fúria dos inimigos",
    u"Enfraquece o ATQ inimigo",
    u"Enfraquece a DEF inimiga",
    u"Chance de silenciar inimigos",
    u"Reduz a chance de ser silenciado",
    u"Aumenta o dano crítico",
    u"Tx. de Bloquear Ataque Normal",
    u"Resistência a Bloquear Ataque Normal",
    u"Tx. de Jutsu Proibido",
    u"Resistência a Jutsu Proibido",
    u"Tx. de Caos",
    u"Resistência a Caos",
    u"Tx. de Veneno",
    u"Resistência a Veneno",
    u"Tx. de Sangramento",
    u"Resistência a Sangramento",
    u"Tx. de Queimadura",
    u"Resistência a Queimadura",
    u"Resiste e enfraquece o ataque inimigo",
    u"Imune a Enfraquecer DEF",
    u"Resiste a crítico e aumenta o dano",
    u"Chance de perda de HP",
    u"Chance de resistir à perda de HP",
    u"Chance de Veneno de Sabrek",
    u"Chance de resistir ao Veneno de Sabrek",
    u"Chance de Dano nas Veias",
    u"Chance de resistir ao Dano nas Veias",
    u"Chance de Sangramento 2",
    u"Chance de resistir ao Sangramento 2",
    u"Chance de Ataque aos Pontos Vitais",
    u"Chance de resistir a Ataques aos Pontos Vitais",
    u"Chance de Divisão",
    u"Chance de resistir à Divisão",
    u"Chance de Amedrontar",
    u"Chance de resistir a Amedrontar",
    u"Incapacitar",
    u"Imune a Incapacitar",
    u"Unificação",
    u"Imune a Unificação",
    u"Proteção",
    u"Imune a Proteção",
    u"Semente da Morte",
    u"Imune a Semente da Morte",
    u"Tx. de Dissipar",
    u"Resistência a Dissipar",
    u"Paralisia",
    u"Imune a Paralisia",
    u"Cegueira",
    u"Imune a Cegueira",
    u"Vazio",
    u"Imune a Vazio",
    u"Petrificação",
    u"Imune a Petrificação",
    u"Aumenta a chance de sucesso das habilidades de controle",
    u"Reduz a chance de sucesso das habilidades de controle do inimigo",
    u"Tx. de Ombrel",
    u"Resistência a Ombrel",
    u"Tx. de Maldição",
    u"Resistência a Maldição",
    u"Aprisionar",
    u"Imune a Aprisionar",
    u"Dano bônus depois do ataque",
    u"Redução do dano recebido",
    u"HP",
    u"Ataque",
    u"Ataque de Estratégia",
    u"Ataque Físico",
    u"Defesa de Estratégia",
    u"Defesa Física",
    u"Velocidade",
    u"Congelar",
    u"Imune a Congelar",
    u"Aumenta o dano refletido",
    u"Reduz o dano refletido",
    u"Fuga do Vento",
    u"Imune a Fuga do Vento",
    u"Perfurar",
    u"Imune a Perfurar",
    u"Amarra de Vento",
    u"Imune a Amarra",
    u"Bloqueio S",
    u"Imune a Bloqueio S",
    u"Selo",
    u"Imune a Selo",
    u"Imune a Tempestade Estilhaçante",
    u"Imune a Vento Contrário",
    u"Tx. de Vento Venenoso",
    u"Imune a Vento Venenoso",
    u"Enfraquecimento",
    u"Imune a Enfraquecimento",
    u"Escudo DEF F (reduz dano direto)",
    u"Escudo DEF F (reduz dano contínuo)",
    u"Escudo DEF E (reduz dano direto)",
    u"Escudo DEF E (reduz dano contínuo)",
    u"Imune a todos os escudos de DEF"};

// The name of a new character.
inline constexpr Text EditorStringRestrict = u"[a-zA-Z0-9 ]";
// The pattern above covers a single character, a plain letter, a digit or a space, and says
// nothing of length; that limit is kept here. Accented letters are outside the pattern.
inline constexpr quint32 EditorStringRestrict_MaxChars = 12;
// Together with the maximum of 12 this allows 3 to 12 characters; a name of two gets
// CreateChar_NameShort.
inline constexpr quint32 CreateChar_NameLength_Min = 3;
inline constexpr Text CreateChar_NameShort = u"Nome muito curto";
// Equal to EditorStringRestrict_MaxChars but separate from it: changing one leaves the other as it
// was.
inline constexpr quint32 DEFAULT_MAX_CHARS = 12;

inline constexpr quint32 SilverCoinUnit = 1000;
// The inverse of SilverCoinUnit, so the two must change together. Multiplying keeps the fraction,
// while dividing integers drops it: 25999 gives 25.999 with this and 25 with the unit.
inline constexpr double SilverCoinCoefficient = 0.001;

// Debug commands of the chat.
inline constexpr Text COMMAND_Prefix_Debug = u"/cmd ";
// The space at the end belongs to the prefix, as it does in the debug one: it separates the
// command from its arguments, and "/kestorcommands" does not contain it.
inline constexpr Text COMMAND_Prefix_Release = u"/kestorcommand ";
// A list even with one entry, so a further command word can be added without changing the type of
// use.
inline constexpr FixedList COMMAND_STRINGS{u"-t"};

// "" for 0 and what is no profession of a hero, unlike TYPE_PROFESSIONS.
QString GetProfessionType(qint32 profession);
// "" for a code that names no attribute.
QString GetBaseAttributeNameByType(qint32 attribute);
// With the tier of a reincarnated hero; on one line.
QString GetLevelStrByLevelLineFeed(quint32 level);
// The name of a reward given by type and code, "" when it has none.
QString GetItemNameByType(qint32 type, qint32 code);
// The same without the names that stand in tables: "" for those.
Text GetFixedItemName(qint32 type, qint32 code);
} // namespace STRING_COMMON
