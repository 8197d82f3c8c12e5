#pragma once

#include "Logics/DatebaseVO/VO/TrialRows.h"
#include "Platform/Numbers.h"

#include <array>

// So much of an attribute.
struct TRebirthAttribute {
    quint32 type = 0;
    double num = 0;
    template <class V> void Fields(V& v) { v("type", type)("num", As<Real32>(num)); }
};

// The rebirth realm: bosses in nine tracks, a turntable that gives attributes once all are beaten, and the levels of
// the six samsara. Track 1 is common, 2 difficult, 3 hellish; 4 to 6 and 7 to 9 are the same for stronger players.
class TRebirthRealmBaseData {
public:
    static constexpr qint32 CAPACITY_Tracks = 9;

    // Reads the tables. Before that there are no tracks.
    void initilizationData();

    qint32 TodayChallengeTimes = 0;
    qint32 todayChallengeType = 0;       // the track entered today; 0: none
    qint32 AssisttodayChallengeType = 0; // the track shown
    // Of the track shown; none when there is no such track.
    Ptr<const QList<qint32>> CustomImageVec() const;
    Ptr<const QStringList> CustomImageName() const;
    // The power that the last stage of any track recommends.
    qint32 CustomRecommendPower(qint32 track) const { return FTracks.at(track - 1).RecommendPower; }

    // The server tells the stage passed last, 0 for none; from then on this is the next one.
    qint32 CurCustomId() const { return FCurCustomId; }
    void SetCurCustomId(qint32 identifier);
    qint32 CurCustomBig() const { return FCurCustomBig; } // track, and stage within it; 0: none
    qint32 CurCustomLittle() const { return FCurCustomLittle; }
    qint32 NextCustomBig() const { return FNextCustomBig; }
    qint32 NextCustomLittle() const { return FNextCustomLittle; }
    bool IsPassCustom() const { return FIsPassCustom; } // all are passed, today
    qint32 AllCustomNum() const { return FAllCustomNum; }

    // The same with the level of the six samsara.
    qint32 SixSamsaraId() const { return FSixSamsaraId; }
    void SetSixSamsaraId(qint32 identifier);
    const QString& SixSamsaraName() const { return FSixSamsaraName; }
    qint32 SixSamsaraLevel() const { return FSixSamsaraLevel; }
    bool SixSamsaraIsOver() const { return FSixSamsaraIsOver; }
    const QList<Value>& SixSamsaraAttribute() const { return FSixSamsaraAttribute; }
    const QList<Value>& SixSamsaraNextAttribute() const { return FSixSamsaraNextAttribute; }
    const QList<Value>& SixSamsaraAttributeDescribe() const { return FSixSamsaraAttributeDescribe; } // of the first
    qint32 SixSamsaraStuffId = 0;                                     // the item that raises it
    qint32 SixSamsaraStuffNum() const { return FSixSamsaraStuffNum; } // for the next level

    qint32 TurntableTurnTimes = 0; // spins left
    bool TurntableIsCanMove = true;
    QList<TRebirthAttribute> AddAttributeVec1_Obj, AddAttributeVec2_Obj; // won so far, and on the turntable
    qint32 AttribType = 0;                                               // won by the last spin
    double AttribNum = 0;

    std::array<quint32, CAPACITY_Tracks> AutoBtnIsCanClcik{}; // the stage of each button that fights by itself
    quint32 AutoFireGetRewardCount = 0;                       // rewards of the last such fight

private:
    struct TTrack {
        QList<qint32> Images;
        QStringList Names;
        qint32 RecommendPower = 0;
    };
    const TTrack* Shown() const;

    std::array<TTrack, CAPACITY_Tracks> FTracks;
    qint32 FCurCustomId = 0, FCurCustomBig = 0, FCurCustomLittle = 0, FNextCustomBig = 0, FNextCustomLittle = 0;
    qint32 FAllCustomNum = 0;
    qint32 FSixSamsaraId = 0, FSixSamsaraLevel = 0, FSixSamsaraStuffNum = 0;
    bool FIsPassCustom = false, FSixSamsaraIsOver = false;
    QString FSixSamsaraName = u""_s;
    QList<Value> FSixSamsaraAttribute, FSixSamsaraNextAttribute, FSixSamsaraAttributeDescribe;
};
