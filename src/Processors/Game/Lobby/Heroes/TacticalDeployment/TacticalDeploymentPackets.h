#pragma once

#include "Foundation/Network/Exchange.h"
#include "Logics/Battle/TAutoChangeFormInfo.h"
#include "Resources/Constants/CONST_NETWORK.h"
#include "Resources/FixedList.h"

// The places for the player's heroes. A row of the field has five, and begins with the one in its middle.
inline constexpr FixedList PLACES_Formation{1, 2, 3, 6, 7, 8, 11, 12, 13};

struct TChangePosition {
    quint32 Hero = 0;
    quint8 Place = 0; // 0: off the field
    template <class V> void Fields(V& v) { v("Hero", Hero)("Place", Place); }
};
struct TAutoChangeForm {
    enum : quint32 { TYPE_Apply = 1, TYPE_Save = 2, TYPE_Changed = 4, TYPE_List = 5 };
    quint32 Type = 0, Value = 0; // the formation
    template <class V> void Fields(V& v) { v("Type", Type)("Value", Value); }
};
struct TFormChanged {
    quint32 Result = 0;
    TAutoChangeForm Change; // also where it failed
    template <class V> void Fields(V& v) { v("Result", Result)("Change", Change); }
};
inline constexpr Exchange<TAutoChangeForm, TFormChanged, void> ChangeForm{
    CONST_NETWORK::PACKETID_CS_TacticalDeployment_AutoChangeForm,
    CONST_NETWORK::PACKETID_SC_TacticalDeployment_AutoChangeForm};
struct TAutoChangeForms { // the answer to TYPE_List
    QList<TAutoChangeFormInfo> Forms;
    template <class V> void Fields(V& v) { v("Forms", As<Counted<qint16>>(Forms)); }
};
