#include "Logics/Exercise/TEventContent.h"

TEventContent::TEventContent(const TServerEvent::TActivities& models, TActivityTaskData& tasks) {
    for (const auto& model : models) model->Parts(Activities.emplace_back(model, TEventParts(tasks)).Parts);
}

void TEventContent::TActivity::Fields(FieldVisitor& v) {
    Model->Fields(v);
    for (const TEventPart& part : Parts.All()) const_cast<TEventPart&>(part).Fields(v);
}

Ptr<const TEventPart> TEventContent::Part(qint32 activity, qint32 part) const {
    if (size_t(activity) >= Activities.size()) return nullptr;
    const auto& parts = Activities[size_t(activity)].Parts.All();
    return size_t(part) < parts.size() ? &parts[size_t(part)] : nullptr;
}

bool TEventContent::Waits() const {
    return std::ranges::any_of(
        Activities, [](const auto& each) { return std::ranges::any_of(each.Parts.All(), &TEventPart::Waits); });
}
