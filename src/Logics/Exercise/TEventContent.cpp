/*
 * Joins the activities of an event with the parts that each one declares, and answers questions
 * that span them. Each model fills its own TEventParts when the content is built. After values
 * change, ChangeStatus has to run for that activity, since CheckStatus reads red dots that were
 * set earlier.
 */
#include "Logics/Exercise/TEventContent.h"

#include "Logics/Exercise/TActivityTaskData.h"

TEventContent::TEventContent(const TServerEvent::TModel& model, TActivityTaskData& tasks) : FDatas(model.Datas) {
    // The model stays beside its parts because they point at its fields.
    for (const auto& each : model.Activities) each->Parts(Activities.emplace_back(each, TEventParts(tasks)).Parts);
}

void TEventContent::TActivity::Fields(FieldVisitor& v) {
    Model->Fields(v);
    for (const TEventPart& part : Parts.All()) const_cast<TEventPart&>(part).Fields(v);
}

Ptr<const TEventPart> TEventContent::Part(qint32 activity, qint32 part) const {
    // The cast turns a negative number into a huge one, so one test covers both ends.
    if (size_t(activity) >= Activities.size()) return nullptr;
    const auto& parts = Activities[size_t(activity)].Parts.All();
    return size_t(part) < parts.size() ? &parts[size_t(part)] : nullptr;
}

QString TEventContent::Caption(qint32 activity, qint32 part) const {
    // The activity and the part must exist, as the pointer isn't tested here.
    const Text own = Part(activity, part)->Caption();
    qsizetype same = 0;
    for (const auto& each : Activities) same += std::ranges::count(each.Parts.All(), own, &TEventPart::Caption);
    // The count includes the part itself, so 2 means that one other tab has the same name. The
    // first part keeps its plain name, since it is the one that the others are told apart by.
    return same < 2 || part == 0 ? QString(own) : STRING_EVENTPARTS::FORMAT_Of.Arg(own, Part(activity, 0)->Caption());
}

Ptr<const TEventPart> TEventContent::UseOf(const qint32* total) const {
    // Addresses are compared, not values, so two totals that both stand at 50 aren't mixed up.
    for (const auto& each : Activities)
        for (const TEventPart& part : each.Parts.All())
            if (part.Total == total || part.FreeLeft == total) return &part;
    return nullptr;
}

void TEventContent::ChangeStatus(size_t activity) const {
    const auto& [model, parts] = Activities[activity];
    for (const TEventPart& part : parts.All())
        if (part.Tasks) {
            // The order matters: tasks and boxes open first, then the model sets its statuses,
            // ShowStatuses copies those to the boxes, and the red dot is worked out last from the
            // result.
            for (const auto& task : part.Tasks->TaskList) task->ChangeStatus();
            part.Tasks->ChangeStatus();
        }
    model->ChangeStatus();
    for (const TEventPart& part : parts.All()) part.ShowStatuses();
    if (FDatas) FDatas->ChangeSingleActivityStatus(model->Identify);
}

bool TEventContent::CheckStatus() const { return FDatas ? FDatas->CheckStatus() : Activities[0].Model->CheckStatus(); }

bool TEventContent::Waits() const {
    return std::ranges::any_of(
        Activities, [](const auto& each) { return std::ranges::any_of(each.Parts.All(), &TEventPart::Waits); });
}

bool TEventContent::CountsGold() const {
    const auto counts = [](const TEventPart& part) {
        return part.Unit == TEventPart::UNIT_Recharged || part.Unit == TEventPart::UNIT_Spent || part.Tasks;
    };
    return std::ranges::any_of(Activities,
                               [&](const auto& each) { return std::ranges::any_of(each.Parts.All(), counts); });
}
