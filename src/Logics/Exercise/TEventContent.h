#pragma once

#include "Logics/Exercise/TServerEvent.h"

// One event as its window has it, and whoever plays the server: the activities that it is made of, each with its parts.
// An activity crosses the wire as a whole: what is said of it, then its parts one after the other.
class TEventContent {
public:
    struct TActivity {
        Ref<TBaseActivity> Model;
        TEventParts Parts;
        void Fields(FieldVisitor& v);
    };

    TEventContent(const TServerEvent::TModel& model, TActivityTaskData& tasks);

    // None when there is no such activity or part.
    Ptr<const TEventPart> Part(qint32 activity, qint32 part) const;
    // What its tab is called. Where others are called the same, also what its activity begins with.
    QString Caption(qint32 activity, qint32 part) const;
    Ptr<const TEventPart> UseOf(const qint32* total) const; // the part that goes by it, or has its free goes from it
    // An activity has other values: its model opens what they have reached, and lights its red dot.
    void ChangeStatus(size_t activity) const;
    bool CheckStatus() const; // is any of its activities lit?
    bool Waits() const;       // is there something for the player on any tab?
    bool CountsGold() const;  // that he recharges or spends; a task may ask for it, too

    std::vector<TActivity> Activities;

private:
    Ref<TBaseActiveDatas> FDatas;
};
