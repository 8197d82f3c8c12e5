/*
 * Keeps the parts of the wallet event in one list and reads each record into the class that its
 * number calls for. Read looks at the number, searches for the part that has it, and lets ReadPart
 * fill that one or make a new one, which goes to the end of the list.
 */
#include "Logics/Exercise/FrogWallet/TActivitiesData.h"

#include "Logics/Exercise/FrogWallet/TCornucopia.h"
#include "Logics/Exercise/FrogWallet/TMorvath.h"
#include "Logics/Exercise/FrogWallet/TRechargeAccum.h"
#include "Logics/Exercise/FrogWallet/TShadow.h"

namespace {
// Reads it into the part that there is, or into a new one.
template <class T> Ref<TWalletActivity> Filled(ByteBuffer& from, const Ptr<TWalletActivity>& present) {
    // Filling the same object keeps what the record doesn't carry, such as ChangeTabIndex of the
    // Morvath.
    Ref<T> part = dynamic_cast<T*>(present.Get());
    if (!part) part = Create<T>();
    ReadFields(from, *part);
    return Ref<TWalletActivity>(part.Get());
}

Ref<TWalletActivity> ReadPart(ByteBuffer& from, qint32 identify, const Ptr<TWalletActivity>& present) {
    switch (identify) {
    case TActivitiesData::ACTIVITY_1_ID:
        return Filled<FrogWallet::TCornucopia>(from, present);
    case TActivitiesData::ACTIVITY_2_ID:
        return Filled<TRechargeAccum>(from, present);
    case TActivitiesData::ACTIVITY_3_ID:
        return Filled<TMorvath>(from, present);
    case TActivitiesData::ACTIVITY_4_ID:
        return Filled<TShadow>(from, present);
    }
    // Thrown before the list is touched, so Activities stays as it was.
    throw Failure(u"The wallet event has no part %1"_s.arg(identify));
}
} // namespace

qint32 TActivitiesData::GetActivityIndexByIdentify(qint32 identify) const {
    for (qint32 i = 0; i < ActivitiesCount(); ++i)
        if (Activities[i]->Identify == identify) return i;
    return -1;
}

Ptr<TWalletActivity> TActivitiesData::GetActivityByIndex(qint32 index) const {
    // The check also takes the -1 of a search that found nothing, so GetActivityByIdentify needs
    // none of its own.
    return index >= 0 && index < ActivitiesCount() ? Activities[index].Get() : nullptr;
}

Ptr<TWalletActivity> TActivitiesData::GetActivityByIdentify(qint32 identify) const {
    return GetActivityByIndex(GetActivityIndexByIdentify(identify));
}

void TActivitiesData::RemoveActivityByIdentify(qint32 identify) {
    if (const qint32 index = GetActivityIndexByIdentify(identify); index >= 0) Activities.removeAt(index);
}

void TActivitiesData::Read(ByteBuffer& from) {
    const qsizetype start = from.Position();
    const qint32 identify = from.Read<qint32>();
    // Goes back because Fields of each part reads Identify itself, as its first value.
    from.SetPosition(start);
    const auto present = GetActivityByIdentify(identify);
    const auto part = ReadPart(from, identify, present);
    if (!present) Activities += part;
}
