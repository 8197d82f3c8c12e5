/*
 * Describes the columns of chat channels and server announcements, and turns some text cells into
 * lists and numbers in Derive, which relies on Fields having filled those cells.
 */
#include "Logics/DatebaseVO/VO/ChatRows.h"

#include "Logics/DatebaseVO/Cells.h"
#include "Logics/DatebaseVO/TRowClasses.h"

void TChannelChet::Fields(FieldVisitor& v) {
    v("Name", Name)("AllowSend", AllowSend)("HasCooldown", HasCooldown)("CoolTime", CoolTime);
    v("TargetType", TargetType)("AllowShow", AllowShow)("TextColor", TextColor)("IsChannel", IsChannel);
    v("CanUseId", CanUseId)("NeedAuth", NeedAuth)("LevelAnalog", LevelAnalog);
}

void TChannelChet::Derive() {
    if (!CanUseId.isEmpty()) CanUseIds = Cells::Split<quint32>(CanUseId, u'|');
}

void TPost::Fields(FieldVisitor& v) {
    // The TextColor column fills TextColorText, since the member TextColor holds the number that
    // Derive makes from it.
    v("Channel", Channel)("Show", Show)("TemplateTaskFront", TemplateTaskFront)("TextColor", TextColorText);
    v("TextSize", TextSize)("Event", Event)("Delay", Delay);
}

void TPost::Derive() {
    // An empty Show gives one empty string, not an empty list.
    ShowChannels = Show.split(u',');
    TextColor = Numbers::ToUInt(Numbers::LeadingWhole(TextColorText));
    Time = Cells::ListOrEmpty<qint32>(Delay);
}

void FeatureChatRows(TFeatures& features) { AddRows<TChannelChet, TPost>(features); }
