#pragma once

#include "Platform/Fields.h"

// Who logs in: goes to the status server and to the gate server.
struct TLoginToken {
    QString OperatorUserID; // the account's name on the site
    quint32 AgentID = 0;
    quint32 ServerID = 0;
    QString LoginStringToken;
    quint32 ServerVersion = 0;
    QString LoginTime;

    template <class V> void Fields(V& v) {
        v("OperatorUserID", OperatorUserID)("AgentID", AgentID)("ServerID", ServerID);
        v("LoginStringToken", LoginStringToken)("ServerVersion", ServerVersion)("LoginTime", LoginTime);
    }
};

// The status server's reply.
struct TStatusReply {
    quint32 Result = 0; // 0: a gate server was assigned, and its address follows
    quint32 Address = 0;
    quint16 Port = 0;

    template <class V> void Fields(V& v) {
        v("Result", Result);
        if (Result == 0) v("Address", Address)("Port", Port);
    }
};
