#pragma once

#include "Platform/Session.h"

#include <QList>

#include <functional>
#include <vector>

// Something that happens. Whoever wants to know hears of it, in the order in which they asked, until they end.
template <class... What> class News {
public:
    void Tell(const What&... what) const {
        for (const auto& hear : std::vector(FHearers)) hear(what...);
    }
    template <auto Method, class T> void Hear(T* hearer) { FHearers.emplace_back(Bind<Method>(hearer)); }
    template <class T> void Hear(T* hearer, std::function<void(const What&...)> hear) {
        FHearers.push_back([hearer = Weak<T>(hearer), hear = std::move(hear)](const What&... what) {
            if (hearer) hear(what...);
        });
    }
    void Hear(std::function<void(const What&...)> hear) { FHearers.push_back(std::move(hear)); } // for good
    bool Heard() const { return !FHearers.empty(); }

private:
    std::vector<std::function<void(const What&...)>> FHearers;
};

// The battles of a scene are left to themselves: the player walks to the next enemy, pays for his life, and doesn't
// watch.
struct TAutoBattle {
    bool On = false, GoldResurrection = false, SkipResurrection = false;
    bool operator==(const TAutoBattle&) const = default;
};

// A moment of the game to which the story may have a scene (CONST_PLOT). Whoever hears of it plays the scene, and then
// goes on with the end.
struct TStoryMoment {
    qint32 Type = 0, Position = 0;
    quint32 Identifier = 0;
    std::function<void()> End; // may be empty
};

class THyperString;

// What features tell each other. Tell it where it happens; hear it in Construct.
struct TLobbyNews {
    News<quint32> Scene; // the server has let the player into one, which shows now: PACKETID_SC_Enter_*
    News<> Time;         // the server has said what time it is
    News<> Day;          // a new one: what counts by the day begins anew
    News<TStoryMoment> Story;
    News<quint32, qint32> Won;           // this stage, so many times
    News<quint32, quint32> Activity;     // one of the guild's is at another stage: its type and its status
    News<QList<bool>> AutoJoin;          // which of them he joins by himself
    News<THyperString*> Marquee, Typhon; // an announcement, a paid broadcast: for the banner

    // The bars and the tips.
    News<> Buttons;                  // some may come or go: a feature was unlocked, an event begins or ends
    News<quint32, quint32> Unlocked; // this one has flown to its place: its bar and its type
    News<quint32, bool> AvatarIcon;  // whether this button beside his portrait has something for him
    News<bool> Others;               // whether the other players in the scenes are to be seen
    News<bool, quint32> Sweep;       // of a mission: whether it runs, and until when (server time)
    News<TAutoBattle> AutoBattle;
    News<quint32> Tip; // this one suits the player now: CONST_POPTIPS
    News<> Tips;       // they went with the last scene: whoever has one says so again

    // The player's account.
    News<> Level;           // his own hero has another one
    News<> Money;           // or anything else that he has or is: who shows it, shows it anew
    News<> Items;           // of his bag went away or have changed
    News<QString> Guild;    // he belongs to this one; empty: to none
    News<> Family;          // the clan that he has chosen
    News<> Vip;             // another level, or more on the way to the next
    News<> Power;           // of his team
    News<quint32> Hero;     // this one is stronger: his values are to be asked for
    News<> HeroValues;      // they have come
    News<> MainHeroQuality; // he looks better
    News<> MilitaryRank;    // the player has another one

    // What he looks like in the city.
    News<> Pet;                 // it has another look or form, or goes to rest
    News<quint32> LittlePet;    // this one goes beside him; 0: none
    News<quint32> HeroShape;    // like this hero; 0: like himself
    News<quint32> Title;        // 0: none
    News<quint32, qint32> Wing; // its look, 0: none; and TWing::HIDEWING_*
    News<qint32> Jade;          // its level
    News<QList<qint32>> Badges;

    template <class V> void Each(V visit) const {
        visit(u"Scene", Scene), visit(u"Time", Time), visit(u"Day", Day), visit(u"Story", Story), visit(u"Won", Won);
        visit(u"Activity", Activity), visit(u"AutoJoin", AutoJoin), visit(u"Marquee", Marquee),
            visit(u"Typhon", Typhon);
        visit(u"Buttons", Buttons), visit(u"Unlocked", Unlocked), visit(u"AvatarIcon", AvatarIcon),
            visit(u"Others", Others), visit(u"Sweep", Sweep);
        visit(u"AutoBattle", AutoBattle), visit(u"Tip", Tip), visit(u"Tips", Tips);
        visit(u"Level", Level), visit(u"Money", Money), visit(u"Items", Items), visit(u"Guild", Guild),
            visit(u"Family", Family);
        visit(u"Vip", Vip), visit(u"Power", Power), visit(u"Hero", Hero), visit(u"HeroValues", HeroValues);
        visit(u"MainHeroQuality", MainHeroQuality), visit(u"MilitaryRank", MilitaryRank), visit(u"Pet", Pet);
        visit(u"LittlePet", LittlePet), visit(u"HeroShape", HeroShape), visit(u"Title", Title), visit(u"Wing", Wing);
        visit(u"Jade", Jade), visit(u"Badges", Badges);
    }
};
inline constexpr Single<TLobbyNews> SLobbyNews;
