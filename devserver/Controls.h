#pragma once

#include "devserver/Player.h"

// What whoever plays by hand can set for a player on the control page. A feature adds its own:
//
//     Controls::Add(u"Membership"_s, {{u"0"_s, u"1"_s, u"2"_s},
//                                     [](Player& player) { return QString::number(Membership(player).Level); },
//                                     [](Player& player, const QString& level) { … }});
struct TControl {
    QStringList Choices; // none: he writes it
    std::function<QString(Player&)> Now;
    std::function<void(Player&, const QString&)> Set;
};
namespace Controls {
void Add(const QString& caption, TControl control); // one of the same caption takes its place
const std::map<QString, TControl>& All();
} // namespace Controls
