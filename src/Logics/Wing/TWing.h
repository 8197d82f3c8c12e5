#pragma once

#include "Platform/Fields.h"
#include "Platform/Object.h"

#include <algorithm>

// One way to strengthen the wings: what it costs, how many times it can still be done today, and what it brings.
struct TWingStrengthen {
    quint32 Price = 0, Count = 0, Exp = 0;
    template <class V> void Fields(V& v) { v("Price", Price)("Count", Count)("Exp", Exp); }
};
// Another look that the player has had.
struct TWingLook {
    quint32 ID = 0, EndTime = 0, Count = 0; // when it ends, in server time, and how many times it was activated
    template <class V> void Fields(V& v) { v("ID", ID)("EndTime", EndTime)("Count", Count); }
};
// A chapter of the trial for wings.
struct TWingChapter {
    quint32 CampaignId = 0, CurStageId = 0, TodayResetTimes = 0; // the last stage done; 0: none since the last reset
    quint32 HighestStageId = 0;                                  // ever done
    void Pass(quint32 stage) {
        CurStageId = stage;
        HighestStageId = std::max(HighestStageId, stage);
    }
    template <class V> void Fields(V& v) {
        v("CampaignId", CampaignId)("CurStageId", CurStageId)("TodayResetTimes", TodayResetTimes);
        v("HighestStageId", HighestStageId);
    }
};

struct TWingState {
    quint32 WingID = 0, CurExp = 0;
    quint32 TransformID = 0, TransformTime = 0; // the look that it has for a time, and until when; 0: its own
    quint32 JihuoCnt = 0;                       // how many times that one was activated
    qint32 HideWing = 0;                        // HIDEWING_*
    TWingStrengthen Coin, Gold, Auto;
    quint32 ColorfulFeather = 0, Stone = 0;
    QList<TWingLook> Looks;
    QList<TWingChapter> Chapters;
    template <class V> void Fields(V& v) {
        v("WingID", WingID)("CurExp", CurExp)("TransformID", TransformID)("TransformTime", TransformTime);
        v("JihuoCnt", JihuoCnt)("HideWing", HideWing)("Coin", Coin)("Gold", Gold)("Auto", Auto);
        v("ColorfulFeather", ColorfulFeather)("Stone", Stone);
        v("Looks", As<Counted<quint16>>(Looks))("Chapters", As<Counted<quint16>>(Chapters));
    }
};

// The wings of a player.
class TWing : public Object, public TWingState {
public:
    static constexpr qint32 HIDEWING_Hidden = 1;
    static constexpr qint32 HIDEWING_Shown = 2;

    void ChangeWingTransformTimeByID(quint32 look, quint32 endTime) { Look(look).EndTime = endTime; }
    void ChangeWingTransformCountByID(quint32 look, quint32 count) { Look(look).Count = count; }
    Ptr<TWingChapter> GetTrialCampaignByCampaignId(quint32 campaign) {
        const auto at = std::ranges::find(Chapters, campaign, &TWingChapter::CampaignId);
        return at == Chapters.end() ? nullptr : &*at;
    }

private:
    TWingLook& Look(quint32 identifier) {
        const auto at = std::ranges::find(Looks, identifier, &TWingLook::ID);
        if (at != Looks.end()) return *at;
        return Looks.emplace_back(TWingLook{identifier});
    }
};
