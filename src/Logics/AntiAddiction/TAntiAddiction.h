#pragma once

#include "Platform/Store.h"

// What this device keeps of the player: the time played, sound and display. Before the player's store is opened there
// is nothing to read, and nothing is written.
class TAntiAddiction {
public:
    qint32 State = 0; // of this run only

    Store* Data() const { return FData; }
    void Coerce(Store* data) { // none leaves the one that there is
        if (data) FData = data;
    }

    qint32 Identifier0() const { return Read(u"Identifier0").ToInt(); } // the player
    void SetIdentifier0(qint32 value) { Write(u"Identifier0"_s, value); }
    qint32 Identifier1() const { return Read(u"Identifier1").ToInt(); }
    void SetIdentifier1(qint32 value) { Write(u"Identifier1"_s, value); }
    qint32 LastOnlineDate() const { return Read(u"LastOnlineDate").ToInt(); } // server time
    void SetLastOnlineDate(qint32 value) { Write(u"LastOnlineDate"_s, value); }
    qint32 OnlineTime() const { return Read(u"OnlineTime").ToInt(); } // milliseconds
    void SetOnlineTime(qint32 value) { Write(u"OnlineTime"_s, value); }
    bool SoundMute() const { return !FData || Read(u"SoundMute").Truth(); }
    void SetSoundMute(bool value) { Keep(u"SoundMute"_s, value); }
    // Whether he sees the other players: until he has chosen, he does.
    bool SwitchDisplay() const { return Read(u"SwitchDisplay").IsNone() || Read(u"SwitchDisplay").Truth(); }
    void SetSwitchDisplay(bool value) { Keep(u"SwitchDisplay"_s, value); }

private:
    Value Read(QStringView key) const { return FData ? (*FData)[key] : Value(); }
    void Write(const QString& key, Value value) {
        if (FData) FData->Set(key, std::move(value));
    }

    void Keep(const QString& key, bool value) { // a choice: for the next start, too
        Write(key, value);
        if (FData) FData->Flush();
    }

    Store* FData = nullptr;
};
