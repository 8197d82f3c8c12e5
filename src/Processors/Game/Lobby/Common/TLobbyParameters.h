#pragma once

#include "Foundation/Common/TCoordinate.h"
#include "Platform/Object.h"

#include <functional>

class TEffectCoordinateParameters;
class TEffectTextParameters;
class TGlobalboss;
class TInventory;
class TPacket;
class Picture;
class TProcessorGame;
class TProcessorLobbyModule;
class TUIComponent;

// Whoever needs everything beneath the windows dimmed and blocked holds the barrier, as often as he likes. It shows as
// long as there is a hold.
class TActuatorBarrier {
public:
    std::function<void(TActuatorBarrier* sender)> OnUpdate; // after each call

    void Actuate(const Object* holder);
    void Deactuate(const Object* holder); // one hold; nothing for whoever has none
    qint32 Count() const { return qint32(FHolders.size()); }

private:
    QList<const Object*> FHolders;
};

// What the lobby has for each of its plates, windows and modules: its layers, and what it does for whoever asks. It
// sets these services once; one that is unset does nothing. Modules reach them through TProcessorLobbyModule.
class TLobbyParameters : public Object {
public:
    TActuatorBarrier& ActuatorBarrier() { return FActuatorBarrier; }
    TUIComponent* MountPointIcons() const { return FMountPointIcons; }   // above the bars and the chat
    TUIComponent* MountPointWindow() const { return FMountPointWindow; } // above the barrier and the other windows
    void CoerceProperties(TUIComponent* icons, TUIComponent* window) {
        FMountPointIcons = icons;
        FMountPointWindow = window;
    }

    using TSender = TProcessorLobbyModule*;

    // Messages to the player.
    std::function<void(TSender, const QString& text, const TEffectTextParameters*, const TEffectCoordinateParameters*,
                       quint32 rows)>
        OnEffectText;
    std::function<void(TSender, const QString& text)> OnDialogMsg;
    std::function<void(TSender, const QString& text)> OnChatSystemText;

    // Its features by their classes, and the opening of one: a plate or a window.
    std::function<TProcessorGame*(const QString& className)> OnFeature;
    std::function<void(const QString& className, const QByteArray& arguments)> OnOpen;

    // Going elsewhere: as a click on that button of the bars would, if it is unlocked.
    std::function<void(TSender, quint32 position, quint32 type, qint32 subValue, Object* context)> OnShortcutHyperlinks;
    std::function<void(quint32 panel)> OnOpenModel; // by the number of its panel (CONST_POPTIPS)
    std::function<void(TSender)> OnReturnMainScene;
    std::function<void(TSender)> OnClose; // closes the window that is open

    // What is known of somebody else: his heroes, an item that he has shown, a kind of hero.
    std::function<void(quint32 identifier0, quint32 identifier1)> OnRequestShowHero;
    std::function<void(quint32 owner0, quint32 owner1, quint32 identifier0, quint32 identifier1,
                       quint32 identifierTemplate)>
        OnRequestInventoryInfor;
    std::function<void(quint32 hero)> OnRequestShowHeroDescription;

    // The bars and the tips beside them.
    std::function<void(quint32 position, quint32 type, bool on)> CheckIconEffect; // a button's glow
    std::function<bool(quint32 position, quint32 type, TCoordinate& coordinate)> OnQueryShortcutCoordinate;
    std::function<void(TSender)> OnUpdatePopTipsModes;              // the tips close
    std::function<void(TSender, qint32 panel)> OnCheckPopTipsModes; // those that lead to this panel are seen to
    std::function<void(TSender, TInventory* item, const TEffectCoordinateParameters*)> OnEffectAcquireInventory;
    std::function<void(TSender)> OnEffectTransition;
    std::function<void(TSender)> OnUpdateShortcutModes; // the plate that is open wants other buttons
    std::function<void(TSender)> OnUpdateChatOption;    // or the chat in another form

    // Battles. A feature says what kind of battle it is, hands over the report, and has the battle begin.
    struct TBattleStatus {
        quint32 BattleType = 0, Identifier = 0; // BattleType_*, and what it is about
        bool AutoBattle = false, GoldResurgence = false, SkipResurgence = false;
    };
    std::function<void(TSender, const TBattleStatus&)> SetStatusType;
    std::function<void(TSender, TPacket* report)> SetBattlePacket;
    std::function<void(TSender)> OnInitBattle;
    std::function<void(TSender, quint32 role)> SkillShowTimeFunction; // shows what a hero or an enemy can do
    std::function<bool()> OnQueryBattleActive;
    std::function<bool()> OnQueryBattleLoading;
    // What the battle's screen is told beside that.
    std::function<void(quint32 groups)> SetMonsterCount;        // of enemies, left in the stage
    std::function<void(Ref<Picture> scene)> SetSceneBitmapData; // before which the battle is fought
    std::function<void(qint32 score)> SetGlobalBattleScore;
    std::function<void(TGlobalboss* stage)> SetGlobalboss;
    std::function<void()> OnUnLoadResource; // the player has left the stage
    std::function<void()> EndBattle;        // he has skipped it with a card

private:
    TActuatorBarrier FActuatorBarrier;
    TUIComponent* FMountPointIcons = nullptr;
    TUIComponent* FMountPointWindow = nullptr;
};
