/*
 * Five parallel lists describe the fallback servers: the same index in names, hosts, IDs, ports
 * and agent IDs means one server, so index 2 is "Teste 3" with ID 289 and port 30022. Each list
 * has fourteen entries, and adding or removing a server has to touch all five at the same index.
 */
#pragma once

#include "Resources/FixedList.h"

// What a login without launch parameters falls back to: the servers of development, the first on this machine.
namespace CONST_LOGIN {
inline constexpr FixedList LOGIN_ServerNames{u"Teste 1",  u"Teste 2",  u"Teste 3",  u"Teste 4", u"Teste 5",
                                             u"Teste 6",  u"Teste 7",  u"Teste 8",  u"Teste 9", u"Teste 10",
                                             u"Teste 11", u"Teste 12", u"Teste 13", u"Teste 14"};
inline constexpr FixedList LOGIN_ServerHosts{u"127.0.0.1", u"10.0.0.2",  u"10.0.0.3",  u"10.0.0.4", u"10.0.0.5",
                                             u"10.0.0.6",  u"10.0.0.7",  u"10.0.0.8",  u"10.0.0.9", u"10.0.0.10",
                                             u"10.0.0.11", u"10.0.0.12", u"10.0.0.13", u"10.0.0.14"};
// An ID doesn't single out a row: 12 stands at indexes 5 and 10, with the ports 30005 and 30000.
inline constexpr FixedList LOGIN_ServerIDs{1u, 2u, 289u, 6u, 7u, 12u, 10u, 3u, 21u, 20u, 12u, 5u, 4u, 13u};
inline constexpr FixedList LOGIN_ServerPorts{30001u, 30014u, 30022u, 30003u, 30004u, 30005u, 30006u,
                                             30007u, 30005u, 30004u, 30000u, 40005u, 30004u, 30020u};
inline constexpr FixedList LOGIN_AgentIDs{1u, 1u, 1u, 1u, 1u, 1u, 1u, 1u, 1u, 1u, 1u, 1u, 1u, 1u};
// The same number as the first entry of LOGIN_ServerPorts.
inline constexpr qint32 LOGIN_ServerPort = 30001;
inline constexpr Text LOGIN_OperatorUserID = u"teste";
inline constexpr Text LOGIN_Time = u"1507794640";
inline constexpr quint32 LOGIN_VerifiedVersion = 2019010212;
inline constexpr Text STRING_URLNavigate = u"https://portal.example/";
} // namespace CONST_LOGIN
