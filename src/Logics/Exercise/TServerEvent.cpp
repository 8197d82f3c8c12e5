/*
 * Keeps one table of the server's events and looks an event up in it by its type number. A row
 * joins that number with a Portuguese name, a family, the packets listed for the event, a way to
 * reach the model in use, a way to make a new one, and whether the model has its own rule for
 * collecting. The Entry templates derive the last three from a single template argument, so a row
 * can't reach one model and make another. Find goes through All, whose first call builds the
 * table; models are reached later, when a row's function is called.
 */
#include "Logics/Exercise/TServerEvent.h"

#include "Logics/Exercise/ActivityA/TActivityA.h"
#include "Logics/Exercise/ActivityB/TActivityB.h"
#include "Logics/Exercise/AlchemyStudio/TAlchemyStudio.h"
#include "Logics/Exercise/AncientTreasure/TAncientTreasure.h"
#include "Logics/Exercise/AprilActive/TAprilActiveDatas.h"
#include "Logics/Exercise/AugustActive/TAugustActiveDatas.h"
#include "Logics/Exercise/BlackMarket/TBlackMarket.h"
#include "Logics/Exercise/BossTreasure/TBossTreasure.h"
#include "Logics/Exercise/BrazilCarnival/TBrazilCarnivalDatas.h"
#include "Logics/Exercise/CapsuleToys/TCapsuleToys.h"
#include "Logics/Exercise/CatWomen/TCatWomen.h"
#include "Logics/Exercise/Christmas/TChristmasDatas.h"
#include "Logics/Exercise/Christmas2015/TChristmasDatas_2015.h"
#include "Logics/Exercise/Christmas2016/TChristmasDatas_2016.h"
#include "Logics/Exercise/CloudBuy/TCloudBuy.h"
#include "Logics/Exercise/ComeBack/TComeBack.h"
#include "Logics/Exercise/Cornucopia/TCornucopia.h"
#include "Logics/Exercise/CreationAncestor/TCreationAncestor.h"
#include "Logics/Exercise/CrossServerSale/TCrossServerSale.h"
#include "Logics/Exercise/DailyFirstRecharge/TDailyFirstRecharge.h"
#include "Logics/Exercise/DailyRecharge/TDailyRecharge.h"
#include "Logics/Exercise/DecActive/TDecActiveDatas.h"
#include "Logics/Exercise/DessertHouse/TDessertHouse.h"
#include "Logics/Exercise/Discount/TDiscount.h"
#include "Logics/Exercise/DizozChristmas/TDizozChristmas.h"
#include "Logics/Exercise/Double11Mall/TDouble11Mall.h"
#include "Logics/Exercise/EverydaySale/TEverydaySale.h"
#include "Logics/Exercise/Exorcism/TExorcism.h"
#include "Logics/Exercise/FateRoulette/TFateRoulette.h"
#include "Logics/Exercise/FebActive/TFebActiveDatas.h"
#include "Logics/Exercise/FerrisWheel/TFerrisWheel.h"
#include "Logics/Exercise/FightBoss/TFightBossDatas.h"
#include "Logics/Exercise/FirstRecharge/TFirstRechange_new_Model.h"
#include "Logics/Exercise/FortuneCat/TFortuneCat.h"
#include "Logics/Exercise/GodWelfare/TGodWelfare.h"
#include "Logics/Exercise/GoldDigger/TGoldDigger.h"
#include "Logics/Exercise/GoldTree/TGoldTree.h"
#include "Logics/Exercise/GroupBuying/TGroupBuying.h"
#include "Logics/Exercise/GuaGuaLe/TGuaGuaLe.h"
#include "Logics/Exercise/Hallowmas/THallowmas.h"
#include "Logics/Exercise/HallowmasActive/THallowmasActiveDatas.h"
#include "Logics/Exercise/HappyTreasure/THappyTreasure.h"
#include "Logics/Exercise/IdolumFight/TIdolumFight.h"
#include "Logics/Exercise/InviteFriend/TInviteFriend.h"
#include "Logics/Exercise/JanActive/TJanActiveDatas.h"
#include "Logics/Exercise/JanActive2016/TJanActiveDatas_2016.h"
#include "Logics/Exercise/JulyActive/TJulyActiveDatas.h"
#include "Logics/Exercise/JuneActive/TJuneActiveDatas.h"
#include "Logics/Exercise/LoginGift/TLoginGift.h"
#include "Logics/Exercise/LotteryMachine/TLotteryMachine.h"
#include "Logics/Exercise/MarchActive/TMarchActiveDatas.h"
#include "Logics/Exercise/MarchConsume/TMarchConsume.h"
#include "Logics/Exercise/MayActive/TMayActiveDatas.h"
#include "Logics/Exercise/MayActive2015/TMayActiveDatas_2015.h"
#include "Logics/Exercise/MidAutumn/TMidAutumn.h"
#include "Logics/Exercise/MoonFestival/TMoonFestivalDatas.h"
#include "Logics/Exercise/NationalDay/TNationalDay.h"
#include "Logics/Exercise/NationalDay2015/TNationalDayDatas_2015.h"
#include "Logics/Exercise/NewLottery/TNewLottery.h"
#include "Logics/Exercise/NewYear/TNewYear.h"
#include "Logics/Exercise/NinjaBank/TNinjaBank.h"
#include "Logics/Exercise/NinjaCrystal/TNinjaCrystal.h"
#include "Logics/Exercise/NinjaFund/TNinjaFund.h"
#include "Logics/Exercise/NinjaMeeting/TNinjaMeeting.h"
#include "Logics/Exercise/NinjaTreasure/TNinjaTreasureDatas.h"
#include "Logics/Exercise/NinjiaVillage/TNinjiaVillageData.h"
#include "Logics/Exercise/Nov/TNov.h"
#include "Logics/Exercise/Nov2016/TNov2016.h"
#include "Logics/Exercise/NovActive/TNovActiveDatas.h"
#include "Logics/Exercise/OctActive/TOctActiveDatas.h"
#include "Logics/Exercise/OneWorthThousand/TOneWorthThousand.h"
#include "Logics/Exercise/OrangeEquipment/TOrangeEquipment.h"
#include "Logics/Exercise/PersiaTrader/TPersiaTrader.h"
#include "Logics/Exercise/RechargeExchange/TRechargeExchange.h"
#include "Logics/Exercise/RechargeGive/TRechargeGive.h"
#include "Logics/Exercise/SeptemberActive/TSeptemberActiveDatas.h"
#include "Logics/Exercise/SignGift/TSignGift.h"
#include "Logics/Exercise/SingleTopUp/TSingleTopUp.h"
#include "Logics/Exercise/Smelt/TSmelt.h"
#include "Logics/Exercise/SpringFestival/TSpringFestivalDatas.h"
#include "Logics/Exercise/TPlainEvents.h"
#include "Logics/Exercise/ThanksgivingDay/TThanksgivingDayDatas.h"
#include "Logics/Exercise/TowerLottery/TTowerLottery.h"
#include "Logics/Exercise/Trassel/TTrassel.h"
#include "Logics/Exercise/TreasureBox/TTreasureBox.h"
#include "Logics/Exercise/ValentineDay/TValentineDayDatas.h"
#include "Logics/Exercise/VipTreasure/TVipTreasure.h"
#include "Logics/Exercise/WanSheng/TWanSheng.h"
#include "Logics/Exercise/WanSheng2/TWanSheng2.h"
#include "Logics/Exercise/WishTree/TWishTree.h"
#include "Logics/Exercise/WitchProving/TWitchProving.h"
#include "Logics/Exercise/WorldCup/TWorldCupDatas.h"
#include "Logics/TLogicsCore.h"
#include "Resources/Constants/CONST_EVENTBARS.h"
#include "Resources/Constants/CONST_NETWORK.h"

using namespace CONST_NETWORK;
using namespace CONST_SHORTCUTS;

namespace {
using TModel = TServerEvent::TModel;
// A model of one activity becomes a list with one element and a null in the second place, so code
// that walks the list needs no special case for it. The null is what sets it apart from a model
// made of several. The address taken is that of the object passed in, so what is later changed in
// that object is seen through the TModel as well. Which of the two overloads runs is settled by
// the base class of the argument, and a class with neither base doesn't compile.
TModel Of(TBaseActivity& single) { return {{&single}, nullptr}; }
// Here the activities come from the container's own list, and the container goes along in the
// second place, so a caller can get back from the TModel to what its parts share. Both overloads
// give the same type, which lets Entry write Of(...) without knowing what kind of model it has. A
// class derived from both TBaseActivity and TBaseActiveDatas would fit both overloads equally
// well, and the call would be ambiguous.
TModel Of(TBaseActiveDatas& several) { return {several.Activities, &several}; }

// Does a model say itself when there is something to collect? Several in one do.
template <class T> constexpr bool HasRule = true;
// The type of &T::CanCollect names the class where lookup finds the function, not T itself, so
// comparing types tells at compile time whether something below TBaseActivity overrides it.
// TReturnCharge declares none: both sides name the same class and the result is false. THeroesPart
// has its own, so it gets true, and so would a class derived from it that adds nothing. An
// override that merely calls the base counts as a rule too. A second overload of CanCollect in T
// would make the address ambiguous and stop the build.
template <std::derived_from<TBaseActivity> T> constexpr bool HasRule<T> =
    !std::same_as<decltype(&T::CanCollect), decltype(&TBaseActivity::CanCollect)>;

// One whose model has a place in the logic core,
template <class P> P PlaceOf(P TLogicsCore::*);
// Place is a pointer to a data member of TLogicsCore, given as a template argument, and T is
// worked out from it. PlaceOf has no body because it stands only inside decltype: it turns the
// pointer's type into that of the member, whose nested Class is the model. A pointer to a member
// function doesn't match, since a function can't return a function. The member must therefore have
// a Class and be callable without arguments. The other Entry takes a type instead of a value, so
// the compiler picks between them by what stands in the angle brackets.
template <auto Place>
TServerEvent Entry(quint32 type, Text name, TServerEvent::TFamily family, const QList<quint32>& packets) {
    using T = typename decltype(PlaceOf(Place))::Class;
    // The values are given by position, so their order must stay that of TServerEvent. Both
    // lambdas return a TModel, and which comes first matters: the first reaches the model that the
    // logic core holds, the second makes another of the same class. Neither captures anything, as
    // Place and T are known at compile time. SLogicsCore is read when the first lambda is called,
    // not when the row is made, so the table can be built before the core exists, but the lambda
    // can't be called before then. The parentheses around .*Place are needed, because a call binds
    // tighter than .* does.
    return {type,
            name,
            family,
            packets,
            [] { return Of(*((*SLogicsCore).*Place)()); },
            [] { return Of(*Create<T>()); },
            HasRule<T>};
}
// and one whose model nobody else needs.
template <class T>
TServerEvent Entry(quint32 type, Text name, TServerEvent::TFamily family, const QList<quint32>& packets) {
    // The same seven values in the same order, with Single<T>() where the other overload goes
    // through a member of TLogicsCore. A new event can thus have a row without a new member in the
    // core, as long as T derives from TBaseActivity or TBaseActiveDatas, which Of demands. The
    // classes of TPlainEvents.h come this way. They override Parts but not CanCollect, so HasRule
    // gives false for them; adding a CanCollect to one of them turns the value to true with no
    // change here.
    return {type, name, family, packets, [] { return Of(*Single<T>()); }, [] { return Of(*Create<T>()); }, HasRule<T>};
}
} // namespace

// The table is a static inside the function, so it is built on the first call and not at program
// start, where the order of statics in different source files isn't fixed. The language lets one
// thread build it while others that arrive meanwhile wait. Later calls get the same list back. As
// it is const, it neither grows nor moves its elements, and Find relies on this when it hands out
// the address of one.
const QList<TServerEvent>& TServerEvent::All() {
    // A new event takes one more row, and its type must differ from those already here, whichever
    // prefix the constant has, since one search covers them all. The prefix doesn't tell how many
    // packets there are: Smelt has a TYPE_ActiveListThird_ number and one packet, ThanksgivingDay
    // a TYPE_NewActiveList_ number and four. Nor can packets be counted off from their names:
    // DessertHouse lists 1 and 3, without 2. For ComeBack the row holds its type, "De volta",
    // FAMILY_Shop and two packets, and Entry adds the two functions and the rule. The names are
    // UTF-16 literals, so letters such as Á and ç don't depend on the execution character set.
    static const QList<TServerEvent> events{
        Entry<&TLogicsCore::HappyTreasure>(TYPE_NewActiveList_HappyTreasure, u"Tesouro feliz", FAMILY_Treasure,
                                           {PACKETID_SC_HappyTreasure_LoadInfoRet}),
        Entry<&TLogicsCore::GroupBuying>(TYPE_NewActiveList_GroupBuying, u"Compra coletiva", FAMILY_Shop,
                                         {PACKETID_SC_GroupBuying_LoadInfoRet}),
        Entry<&TLogicsCore::RechargeExchange>(TYPE_NewActiveList_RechargeExchange, u"Troca de recarga", FAMILY_Shop,
                                              {PACKETID_SC_RechargeExchange_LoadInfoRet}),
        Entry<&TLogicsCore::OrangeEquipment>(TYPE_NewActiveList_OrangeEquipment, u"Peças laranja", FAMILY_Shop,
                                             {PACKETID_SC_OrangeEquipment_LoadInfoRet}),
        Entry<&TLogicsCore::MidAutumn>(TYPE_NewActiveList_MidAutumn, u"Bolo de lua", FAMILY_Feast,
                                       {PACKETID_SC_MidAutumn_LoadInfoRet}),
        Entry<&TLogicsCore::Discount>(TYPE_NewActiveList_Discount, u"Desconto", FAMILY_Shop,
                                      {PACKETID_SC_Discount_LoadInfoRet}),
        Entry<&TLogicsCore::RechargeGive>(TYPE_NewActiveList_RechargeGive, u"Recarregue e ganhe", FAMILY_Shop,
                                          {PACKETID_SC_RechargeGive_LoadInfoRet}),
        Entry<&TLogicsCore::NationalDay>(TYPE_NewActiveList_NationalDay, u"Festa das bandeiras", FAMILY_Feast,
                                         {PACKETID_SC_NationalDay_LoadInfoRet}),
        Entry<&TLogicsCore::TreasureBox>(TYPE_NewActiveList_TreasureBox, u"Baú", FAMILY_Treasure,
                                         {PACKETID_SC_TreasureBox_LoadInfoRet}),
        Entry<&TLogicsCore::Hallowmas>(TYPE_NewActiveList_Hallowmas, u"Doce ou travessura", FAMILY_Feast,
                                       {PACKETID_SC_Hallowmas_LoadInfoRet}),
        Entry<&TLogicsCore::InviteFriend>(TYPE_NewActiveList_InviteFriend, u"Convide amigos", FAMILY_Shop,
                                          {PACKETID_SC_InviteFriend_LoadInfoRet}),
        Entry<&TLogicsCore::GuaGuaLe>(TYPE_NewActiveList_GuaGuaLe, u"Raspadinha", FAMILY_Treasure,
                                      {PACKETID_SC_GuaGuaLe_LoadInfoRet}),
        Entry<&TLogicsCore::WishTree>(TYPE_NewActiveList_WishTree, u"Árvore dos desejos", FAMILY_Treasure,
                                      {PACKETID_SC_WishTree_LoadInfoRet}),
        Entry<&TLogicsCore::EverydaySale>(TYPE_NewActiveList_EverydaySale, u"Oferta do dia", FAMILY_Shop,
                                          {PACKETID_SC_EverydaySale_LoadInfoRet}),
        Entry<&TLogicsCore::VipTreasure>(TYPE_NewActiveList_VipTreasure, u"Tesouro VIP", FAMILY_Treasure,
                                         {PACKETID_SC_VipTreasure_LoadInfoRet}),
        Entry<&TLogicsCore::CrossServerSale>(TYPE_NewActiveList_CrossServerSale, u"Oferta global", FAMILY_Shop,
                                             {PACKETID_SC_CrossServerSale_LoadInfoRet}),
        Entry<&TLogicsCore::ChristmasDatas>(
            TYPE_ActiveListThird_Christmas, u"Pinheiro iluminado", FAMILY_Feast,
            {PACKETID_SC_Christmas_LoadInfoRet, PACKETID_SC_Christmas_LoadCollectInfoRet,
             PACKETID_SC_Christmas_LoadColorEggInfoRet, PACKETID_SC_Christmas_LoadRankInfoRet,
             PACKETID_SC_Christmas_LoadSockInfoRet}),
        Entry<&TLogicsCore::NewYear>(TYPE_NewActiveList_NewYear, u"Fogos no céu", FAMILY_Feast,
                                     {PACKETID_SC_NewYear_LoadInfoRet}),
        Entry<&TLogicsCore::ActivityA>(TYPE_NewActiveList_ActivityA, u"Recarga premiada", FAMILY_Shop,
                                       {PACKETID_SC_ActivityA_LoadInfoRet}),
        Entry<&TLogicsCore::ActivityB>(TYPE_NewActiveList_ActivityB, u"Compras em dobro", FAMILY_Shop,
                                       {PACKETID_SC_ActivityB_LoadInfoRet}),
        Entry<&TLogicsCore::BlackMarket>(TYPE_NewActiveList_BlackMarket, u"Mercado negro", FAMILY_Shop,
                                         {PACKETID_SC_BlackMarket_LoadInfoRet}),
        Entry<&TLogicsCore::NinjaMeeting>(TYPE_NewActiveList_NinjaMeeting, u"Reunião ninja", FAMILY_Battle,
                                          {PACKETID_SC_NinjaMeeting_LoadInfoRet}),
        Entry<&TLogicsCore::FortuneCat>(TYPE_NewActiveList_FortuneCat, u"Gato da sorte", FAMILY_Treasure,
                                        {PACKETID_SC_FortuneCat_LoadInfoRet}),
        Entry<&TLogicsCore::TowerLottery>(TYPE_NewActiveList_TowerLottery, u"Torre da sorte", FAMILY_Treasure,
                                          {PACKETID_SC_TowerLottery_LoadInfoRet}),
        Entry<&TLogicsCore::SingleTopUp>(TYPE_NewActiveList_SingleTopUp, u"Recarga única", FAMILY_Shop,
                                         {PACKETID_SC_SingleTopUp_LoadInfoRet}),
        Entry<TReturnCharge>(TYPE_NewActiveList_BrindelJuJiuWu, u"Brindel", FAMILY_Shop,
                             {ACTIVITY_S2C_RETURNCHARGERET}),
        Entry<TDizozEquip>(TYPE_NewActiveList_DizozEquip, u"Armas divinas", FAMILY_Battle,
                           {PACKETID_SC_DizozEquip_LoadInfoRet}),
        Entry<&TLogicsCore::OneWorthThousand>(TYPE_NewActiveList_OneWorthThousand, u"Um por mil", FAMILY_Shop,
                                              {PACKETID_SC_OneWorthThousand_LoadInfoRet}),
        Entry<TPayment>(TYPE_NewActiveList_Sorvex, u"Sorvex", FAMILY_Shop, {PACKETID_SC_Payment_LoadInfoRet}),
        Entry<&TLogicsCore::NinjaBank>(TYPE_NewActiveList_NinjaBank, u"Banco ninja", FAMILY_Shop,
                                       {PACKETID_SC_NinjaBank_LoadInfoRet}),
        Entry<&TLogicsCore::FirstRechangeNewModel>(TYPE_NewActiveList_FirstRecharge_new, u"Recarga de estreia",
                                                   FAMILY_Shop, {PACKETID_SC_TheRecharge_LoadInfoRet}),
        Entry<&TLogicsCore::ComeBack>(TYPE_NewActiveList_ComeBack, u"De volta", FAMILY_Shop,
                                      {PACKETID_SC_ComeBack1_LoadInfoRet, PACKETID_SC_ComeBack2_LoadInfoRet}),
        Entry<&TLogicsCore::DessertHouse>(
            TYPE_NewActiveList_DessertHouse, u"Doceria", FAMILY_Feast,
            {PACKETID_SC_DessertHouse1_LoadInfoRet, PACKETID_SC_DessertHouse3_LoadInfoRet}),
        Entry<&TLogicsCore::NewLottery>(TYPE_NewActiveList_NewLottery, u"Nova loteria", FAMILY_Treasure,
                                        {PACKETID_SC_NewLottery_LoadInfoRet}),
        Entry<&TLogicsCore::DailyRecharge>(TYPE_NewActiveList_DailyRecharge, u"Recarga diária", FAMILY_Shop,
                                           {PACKETID_SC_DailyRecharge_LoadInfoRet}),
        Entry<&TLogicsCore::CloudBuy>(TYPE_NewActiveList_CloudBuy, u"Compra na nuvem", FAMILY_Treasure,
                                      {PACKETID_SC_CloudBuy_LoadInfoRet}),
        Entry<&TLogicsCore::FerrisWheel>(TYPE_NewActiveList_FerrisWheel, u"Roda-gigante", FAMILY_Treasure,
                                         {PACKETID_SC_FerrisWheel_LoadInfoRet}),
        Entry<&TLogicsCore::DizozChristmas>(TYPE_NewActiveList_DizozChristmas, u"Presentes divinos", FAMILY_Feast,
                                            {PACKETID_SC_DizozChristmas_LoadInfoRet}),
        Entry<&TLogicsCore::MarchConsume>(TYPE_NewActiveList_MarchConsume, u"Gastos premiados", FAMILY_Month,
                                          {PACKETID_SC_MarchConsume_LoadInfoRet}),
        Entry<&TLogicsCore::GoldDigger>(TYPE_NewActiveList_GoldDigger, u"Garimpo", FAMILY_Treasure,
                                        {PACKETID_SC_GoldDigger_LoadInfoRet}),
        Entry<&TLogicsCore::CapsuleToys>(TYPE_NewActiveList_CapsuleToys, u"Cápsulas", FAMILY_Treasure,
                                         {PACKETID_SC_CapsuleToys_LoadInfoRet}),
        Entry<&TLogicsCore::PersiaTrader>(TYPE_NewActiveList_PersiaTrader, u"Mercador", FAMILY_Shop,
                                          {PACKETID_SC_PersiaTrader_LoadInfoRet}),
        Entry<&TLogicsCore::AncientTreasure>(TYPE_NewActiveList_AncientTreasure, u"Tesouro antigo", FAMILY_Treasure,
                                             {PACKETID_SC_AncientTreasure_LoadInfoRet}),
        Entry<&TLogicsCore::Cornucopia>(TYPE_NewActiveList_Cornucopia, u"Cornucópia", FAMILY_Treasure,
                                        {PACKETID_SC_Cornucopia_LoadInfoRet}),
        Entry<&TLogicsCore::GoldTree>(TYPE_NewActiveList_GoldTree, u"Árvore de ouro", FAMILY_Treasure,
                                      {PACKETID_SC_GoldTree_LoadInfoRet}),
        Entry<&TLogicsCore::AlchemyStudio>(TYPE_NewActiveList_AlchemyStudio, u"Alquimia", FAMILY_Treasure,
                                           {PACKETID_SC_AlchemyStudio_LoadInfoRet}),
        Entry<&TLogicsCore::GodWelfare>(TYPE_NewActiveList_GodWelfare, u"Bênção", FAMILY_Shop,
                                        {PACKETID_SC_GodWelfare_LoadInfoRet}),
        Entry<&TLogicsCore::IdolumFight>(TYPE_NewActiveList_IdolumFight, u"Luta de ídolos", FAMILY_Battle,
                                         {PACKETID_SC_IdolumFight_LoadInfoRet}),
        Entry<&TLogicsCore::Trassel>(TYPE_NewActiveList_Trassel, u"Trassel", FAMILY_Battle,
                                     {PACKETID_SC_Trassel_LoadInfoRet}),
        Entry<&TLogicsCore::Exorcism>(TYPE_NewActiveList_Exorcism, u"Exorcismo", FAMILY_Battle,
                                      {PACKETID_SC_Exorcism_LoadInfoRet}),
        Entry<&TLogicsCore::NinjaCrystal>(TYPE_NewActiveList_NinjaCrystal, u"Cristal ninja", FAMILY_Treasure,
                                          {PACKETID_SC_NinjaCrystal_LoadInfoRet}),
        Entry<&TLogicsCore::BossTreasure>(TYPE_NewActiveList_BossTreasure, u"Tesouro do chefe", FAMILY_Shop,
                                          {PACKETID_SC_BossTreasure_LoadInfoRet}),
        Entry<&TLogicsCore::LoginGift>(TYPE_NewActiveList_LoginGift, u"Presente de login", FAMILY_Shop,
                                       {PACKETID_SC_LoginGift_LoadInfoRet}),
        Entry<&TLogicsCore::DailyFirstRecharge>(TYPE_NewActiveList_DailyFirstRecharge, u"Recarga do dia", FAMILY_Shop,
                                                {PACKETID_SC_DailyFirstRecharge_LoadInfoRet}),
        Entry<&TLogicsCore::WanSheng>(TYPE_NewActiveList_WanSheng, u"Noite dos monstros", FAMILY_Feast,
                                      {PACKETID_SC_WanSheng_LoadInfoRet}),
        Entry<TAccountLock>(TYPE_NewActiveList_AccountLock, u"Conta segura", FAMILY_Shop,
                            {PACKETID_SC_AccountLock_LoadInfoRet}),
        Entry<&TLogicsCore::SignGift>(TYPE_NewActiveList_SignGift, u"Dia a dia", FAMILY_Shop,
                                      {PACKETID_SC_SignGift_LoadInfoRet}),
        Entry<&TLogicsCore::FateRoulette>(TYPE_NewActiveList_FateRoulette, u"Roleta", FAMILY_Treasure,
                                          {PACKETID_SC_FateRoulette_LoadInfoRet}),
        Entry<&TLogicsCore::WanSheng2>(TYPE_NewActiveList_WanSheng2, u"Voo das bruxas", FAMILY_Feast,
                                       {PACKETID_SC_WanSheng2_LoadInfoRet}),
        Entry<&TLogicsCore::NinjaFund>(TYPE_NewActiveList_NinjaFund, u"Fundo ninja", FAMILY_Shop,
                                       {PACKETID_SC_NinjaFund_LoadInfoRet}),
        Entry<&TLogicsCore::CatWomen>(TYPE_NewActiveList_CatWomen, u"Gata", FAMILY_Shop,
                                      {PACKETID_SC_CatWomen_LoadInfoRet}),
        Entry<&TLogicsCore::WitchProving>(TYPE_ActiveListThird_WitchProving, u"Prova da bruxa", FAMILY_Battle,
                                          {PACKETID_SC_WitchProving_LoadInfoRet}),
        Entry<&TLogicsCore::LotteryMachine>(TYPE_NewActiveList_LotteryMachine, u"Máquina da sorte", FAMILY_Treasure,
                                            {PACKETID_SC_LotteryMachine_LoadInfoRet}),
        Entry<&TLogicsCore::CreationAncestor>(TYPE_NewActiveList_CreationAncestor, u"Ancestral", FAMILY_Battle,
                                              {PACKETID_SC_CreationAncestor_LoadInfoRet}),
        Entry<TNewSpring2018>(TYPE_ActiveListThird_NewSpring2018, u"Borboletas", FAMILY_Feast,
                              {PACKETID_SC_NewSpring2018_LoadInfoRet}),
        Entry<&TLogicsCore::Double11Mall>(TYPE_NewActiveList_Double11Mall, u"Feirão", FAMILY_Shop,
                                          {PACKETID_SC_Double11Mall_LoadInfoRet}),
        Entry<&TLogicsCore::Smelt>(TYPE_ActiveListThird_Smelt, u"Fundição", FAMILY_Shop,
                                   {PACKETID_SC_Smelt_LoadInfoRet}),
        Entry<&TLogicsCore::NinjiaVillageData>(TYPE_ActiveListThird_NinjiaVillage, u"Vila ninja", FAMILY_Shop,
                                               {PACKETID_SC_NinjiaVillage_LoadInfoRet}),
        Entry<&TLogicsCore::SpringFestivalDatas>(
            TYPE_ActiveListThird_SpringFestival, u"Festa do lago", FAMILY_Feast,
            {PACKETID_SC_SpringFestival_LoadInfoRet, PACKETID_SC_SpringFestivalFish_LoadInfoRet,
             PACKETID_SC_SpringFestivalTaiko_LoadInfoRet, PACKETID_SC_SpringFestivalCollect_LoadInfoRet}),
        Entry<&TLogicsCore::ValentineDayDatas>(
            TYPE_ActiveListThird_ValentineDay, u"Flores e doces", FAMILY_Feast,
            {PACKETID_SC_ValentineDay1_LoadInfoRet, PACKETID_SC_ValentineDay2_LoadInfoRet,
             PACKETID_SC_ValentineDay3_LoadInfoRet, PACKETID_SC_ValentineDay4_LoadInfoRet}),
        Entry<&TLogicsCore::FightBossDatas>(TYPE_ActiveListThird_FightBoss, u"Luta com o chefe", FAMILY_Battle,
                                            {PACKETID_SC_FightBoss_LoadInfoRet, PACKETID_SC_FightPoint_LoadInfoRet}),
        Entry<&TLogicsCore::BrazilCarnivalDatas>(
            TYPE_ActiveListThird_BrazilCarnival, u"Baile de máscaras", FAMILY_Feast,
            {PACKETID_SC_BrazilCarnival1_LoadInfoRet, PACKETID_SC_BrazilCarnival2_LoadInfoRet,
             PACKETID_SC_BrazilCarnival3_LoadInfoRet, PACKETID_SC_BrazilCarnival4_LoadInfoRet}),
        Entry<&TLogicsCore::NinjaTreasureDatas>(
            TYPE_ActiveListThird_NinjaTreasure, u"Tesouro ninja", FAMILY_Treasure,
            {PACKETID_SC_NinjaTreasure_LoadInfoRet, PACKETID_SC_NinjaTreasure2_LoadInfoRet,
             PACKETID_SC_NinjaTreasure3_LoadInfoRet, PACKETID_SC_NinjaTreasure4_LoadInfoRet}),
        Entry<&TLogicsCore::MayActiveDatas>(TYPE_ActiveListThird_MayActive, u"Mapas e monstros", FAMILY_Month,
                                            {PACKETID_SC_MayActive1_LoadInfoRet, PACKETID_SC_MayActive2_LoadInfoRet,
                                             PACKETID_SC_MayActive3_LoadInfoRet, PACKETID_SC_MayActive4_LoadInfoRet}),
        Entry<&TLogicsCore::JuneActiveDatas>(TYPE_ActiveListThird_JuneActive, u"Festa da fogueira", FAMILY_Month,
                                             {PACKETID_SC_JuneActive1_LoadInfoRet, PACKETID_SC_JuneActive2_LoadInfoRet,
                                              PACKETID_SC_JuneActive3_LoadInfoRet,
                                              PACKETID_SC_JuneActive4_LoadInfoRet}),
        Entry<&TLogicsCore::JulyActiveDatas>(
            TYPE_ActiveListThird_JulyActive, u"Dias de sol", FAMILY_Month,
            {PACKETID_SC_JulyActive1_LoadInfoRet, PACKETID_SC_JulyActive2_LoadInfoRet}),
        Entry<&TLogicsCore::AugustActiveDatas>(
            TYPE_ActiveListThird_AugustActive, u"Dardos e cartas", FAMILY_Month,
            {PACKETID_SC_AugustActive1_LoadInfoRet, PACKETID_SC_AugustActive2_LoadInfoRet}),
        Entry<&TLogicsCore::SeptemberActiveDatas>(
            TYPE_ActiveListThird_SeptemberActive, u"Pomar da vila", FAMILY_Month,
            {PACKETID_SC_SeptemberActive1_LoadInfoRet, PACKETID_SC_SeptemberActive2_LoadInfoRet,
             PACKETID_SC_SeptemberActive3_LoadInfoRet, PACKETID_SC_SeptemberActive4_LoadInfoRet}),
        Entry<&TLogicsCore::OctActiveDatas>(TYPE_ActiveListThird_OctActive, u"Salva de canhões", FAMILY_Month,
                                            {PACKETID_SC_OctActive1_LoadInfoRet, PACKETID_SC_OctActive2_LoadInfoRet,
                                             PACKETID_SC_OctActive3_LoadInfoRet}),
        Entry<&TLogicsCore::NovActiveDatas>(TYPE_ActiveListThird_NovActive, u"Coruja sábia", FAMILY_Month,
                                            {PACKETID_SC_NovActive1_LoadInfoRet, PACKETID_SC_NovActive2_LoadInfoRet}),
        Entry<&TLogicsCore::DecActiveDatas>(TYPE_ActiveListThird_DecActive, u"Chefe de neve", FAMILY_Month,
                                            {PACKETID_SC_DecActive1_LoadInfoRet, PACKETID_SC_DecActive2_LoadInfoRet,
                                             PACKETID_SC_DecActive3_LoadInfoRet, PACKETID_SC_DecActive4_LoadInfoRet}),
        Entry<&TLogicsCore::JanActiveDatas>(TYPE_ActiveListThird_JanActive, u"Pé direito", FAMILY_Month,
                                            {PACKETID_SC_JanActive1_LoadInfoRet, PACKETID_SC_JanActive2_LoadInfoRet}),
        Entry<&TLogicsCore::FebActiveDatas>(TYPE_ActiveListThird_FebActive, u"Hora dos rojões", FAMILY_Month,
                                            {PACKETID_SC_FebActive1_LoadInfoRet, PACKETID_SC_FebActive2_LoadInfoRet,
                                             PACKETID_SC_FebActive3_LoadInfoRet}),
        Entry<&TLogicsCore::MarchActiveDatas>(
            TYPE_ActiveListThird_MarchActive, u"Boa jornada", FAMILY_Month,
            {PACKETID_SC_MarchActive1_LoadInfoRet, PACKETID_SC_MarchActive2_LoadInfoRet}),
        Entry<&TLogicsCore::AprilActiveDatas>(
            TYPE_ActiveListThird_AprilActive, u"Horta mágica", FAMILY_Month,
            {PACKETID_SC_AprilActive1_LoadInfoRet, PACKETID_SC_AprilActive2_LoadInfoRet}),
        Entry<&TLogicsCore::MayActiveDatas2015>(
            TYPE_ActiveListThird_MayActive_2015, u"Mutirão da vila", FAMILY_Month,
            {PACKETID_SC_MayActive1_2015_LoadInfoRet, PACKETID_SC_MayActive2_2015_LoadInfoRet}),
        Entry<&TLogicsCore::MoonFestivalDatas>(
            TYPE_ActiveListThird_MoonFestival, u"Festa da lua", FAMILY_Feast,
            {PACKETID_SC_MoonFestival1_LoadInfoRet, PACKETID_SC_MoonFestival2_LoadInfoRet}),
        Entry<&TLogicsCore::NationalDayDatas_2015>(
            TYPE_ActiveListThird_NationDay_2015, u"Festa na cidade", FAMILY_Feast,
            {PACKETID_SC_NationDay1_2015_LoadInfoRet, PACKETID_SC_NationDay2_2015_LoadInfoRet,
             PACKETID_SC_NationDay3_2015_LoadInfoRet}),
        Entry<&TLogicsCore::HallowmasActiveDatas>(
            TYPE_ActiveListThird_HallowmasActive, u"Festa das abóboras", FAMILY_Feast,
            {PACKETID_SC_HallowmasActive1_LoadInfoRet, PACKETID_SC_HallowmasActive2_LoadInfoRet,
             PACKETID_SC_HallowmasActive3_LoadInfoRet, PACKETID_SC_HallowmasActive4_LoadInfoRet}),
        Entry<&TLogicsCore::ThanksgivingDayDatas>(
            TYPE_NewActiveList_ThanksgivingDay, u"Mesa farta", FAMILY_Feast,
            {PACKETID_SC_Thanksgiving1_LoadInfoRet, PACKETID_SC_Thanksgiving2_LoadInfoRet,
             PACKETID_SC_Thanksgiving3_LoadInfoRet, PACKETID_SC_Thanksgiving4_LoadInfoRet}),
        Entry<&TLogicsCore::Nov>(TYPE_NewActiveList_Nov, u"Mascote faminto", FAMILY_Month,
                                 {PACKETID_SC_Nov_LoadInfoRet}),
        Entry<&TLogicsCore::ChristmasDatas_2015>(
            TYPE_NewActiveList_Christmas2015, u"Meias cheias", FAMILY_Feast,
            {PACKETID_SC_Christmas1_2015_LoadInfoRet, PACKETID_SC_Christmas2_2015_LoadInfoRet,
             PACKETID_SC_Christmas3_2015_LoadInfoRet, PACKETID_SC_Christmas4_2015_LoadInfoRet}),
        Entry<&TLogicsCore::JanActiveDatas_2016>(TYPE_NewActiveList_JanActive2016, u"Lanterna dourada", FAMILY_Month,
                                                 {PACKETID_SC_JanActive1_2016_LoadInfoRet,
                                                  PACKETID_SC_JanActive2_2016_LoadInfoRet,
                                                  PACKETID_SC_JanActive3_2016_LoadInfoRet}),
        Entry<&TLogicsCore::Nov2016>(TYPE_ActiveListThird_Nov2016, u"Mascote dourado", FAMILY_Month,
                                     {PACKETID_SC_Nov2016_LoadInfoRet}),
        Entry<&TLogicsCore::ChristmasDatas_2016>(
            TYPE_NewActiveList_Christmas2016, u"Luz de velas", FAMILY_Feast,
            {PACKETID_SC_Christmas1_2016_LoadInfoRet, PACKETID_SC_Christmas2_2016_LoadInfoRet,
             PACKETID_SC_Christmas3_2016_LoadInfoRet, PACKETID_SC_Christmas4_2016_LoadInfoRet}),
        Entry<&TLogicsCore::WorldCupDatas>(
            TYPE_NewActiveList_WorldCup, u"Copa ninja", FAMILY_Feast,
            {PACKETID_SC_WorldCup1_LoadInfoRet, PACKETID_SC_WorldCup2_LoadInfoRet, PACKETID_SC_WorldCup3_LoadInfoRet}),
    };
    // What goes out is a reference to the static list, not a copy, so callers may keep it, or the
    // address of a row, for as long as the program runs. It is gone once statics are destroyed at
    // exit, so a destructor that runs after that must not use it. A caller who stores the list in
    // a QList of its own shares the data until it writes to that copy or asks it for a non-const
    // iterator; from then on its rows have other addresses than those Find returns.
    return events;
}

// Gives the row for a type, or null for a number that has none, so the result must be tested
// before use. The row stays the property of the static list: it must not be deleted, and it is
// const because everyone who asks for this type gets the same one. The first call to Find may also
// be the one that builds the table. Finding a row neither reaches nor creates a model; that takes
// a call to one of the row's two functions.
Ptr<const TServerEvent> TServerEvent::Find(quint32 type) {
    // The reference matters for the address returned below. With a plain auto this would be a
    // non-const copy, and asking a shared QList for begin() in that form makes it detach: the
    // search would run over new rows that die with the local list, and the caller would be left
    // with a pointer to nothing. Bound to the const list, the iterators point straight into the
    // static rows, and no row is copied.
    const auto& events = All();
    // The last argument is a projection: each row's Type is compared with the number, so no lambda
    // and no whole TServerEvent to compare with is needed. The search goes from the front and
    // stops at the first match. Of two rows with the same type, the later one would therefore
    // never be found, and nothing would report it. An unknown number costs a walk over the whole
    // table, which is short enough for single lookups but worth keeping in mind inside a loop.
    const auto event = std::ranges::find(events, type, &TServerEvent::Type);
    // The end has to be checked first, as there is no row behind that iterator and dereferencing
    // it is undefined. Otherwise &*event turns the iterator into the plain address of the row.
    // Find(TYPE_NewActiveList_Cornucopia), for example, walks past the rows before it, stops at
    // the one named "Cornucópia" and returns its address, and asking again gives the same address.
    // With a number that no row has, the search ends at events.end() and the answer is null.
    return event == events.end() ? nullptr : &*event;
}
