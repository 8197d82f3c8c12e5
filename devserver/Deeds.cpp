/*
 * Counts a player's deeds, ever and today, in his own state, and passes each on to the features
 * that asked to hear. Both counts rise before a hearer is called, so one that asks TimesDone or
 * TimesToday finds the new deed included.
 */
#include "devserver/Deeds.h"

namespace {
struct TDeeds {
    QHash<quint32, quint32> Ever, Today; // by deeds
    void NewDay() { Today.clear(); }
    void Fields(FieldVisitor& v) { v("Ever", Ever)("Today", Today); }
    static TDeeds& Of(Player& player) { return player.State<TDeeds>(u"Deeds"_s); }
};

std::map<QString, std::function<void(Player&, TDeed, quint32)>>& Hearers() {
    static std::map<QString, std::function<void(Player&, TDeed, quint32)>> hearers;
    return hearers;
}
} // namespace

void Did(Player& player, TDeed deed, quint32 times) {
    TDeeds::Of(player).Ever[deed] += times;
    TDeeds::Of(player).Today[deed] += times;
    for (const auto& [feature, hears] : Hearers()) hears(player, deed, times);
}
quint32 TimesDone(Player& player, TDeed deed) { return TDeeds::Of(player).Ever.value(deed); }
quint32 TimesToday(Player& player, TDeed deed) { return TDeeds::Of(player).Today.value(deed); }

void WhenDone(const QString& feature, std::function<void(Player&, TDeed, quint32)> hears) {
    // A feature that registers again replaces its former hearer.
    Hearers()[feature] = std::move(hears);
}
