#pragma once

#include "Resources/FixedList.h"

// The rooms in which players gather before they fight together: what group battles and top teams say alike.
namespace STRING_ROOM {
inline constexpr Text FORMAT_RoomID = u"Sala %1";
inline constexpr Text FORMAT_RestPlayCount = u"Lutas restantes: %1";
inline constexpr Text FORMAT_Population = u"%1/3";
inline constexpr Text FORMAT_Member = u"%1 · %2";
inline constexpr Text FORMAT_Power = u"Poder %1";
inline constexpr Text STRING_Ready = u"Pronto";
inline constexpr Text STRING_NotReady = u"Esperando";
inline constexpr Text STRING_Captain = u"Capitão";
inline constexpr Text STRING_HasInRoom = u"Você já está em uma sala.";
inline constexpr Text FORMAT_AskKick = u"Expulsar %1 da sala?";
inline constexpr Text STRING_PutOut = u"O capitão tirou você da sala.";
inline constexpr Text FORMAT_PleaseReady = u"Ainda esperamos por %1.";

inline constexpr Text STRING_InputPassword = u"Digite antes uma senha de até quatro números.";
inline constexpr FixedList STRING_LockRoom{u"Trancar a sala com esta senha?", u"Abrir a sala para todos?"};

// What one can do with another member.
inline constexpr Text Command_LookUp = u"Ver heróis";
inline constexpr Text Command_Whisper = u"Sussurrar";
inline constexpr Text Command_KickOut = u"Expulsar";
inline constexpr Text Command_Transfer = u"Capitania";
inline constexpr Text Command_Friend = u"Fazer amizade";

// Invitations.
inline constexpr Text STRING_Invite = u"Convidar";
inline constexpr Text STRING_Invited = u"Convite enviado.";
inline constexpr Text STRING_InviteWorld = u"Chamar todos";
inline constexpr Text STRING_InviteRapid = u"Convite rápido";
inline constexpr Text FORMAT_Wait = u"%1 (%2)"; // what one has to wait for, and how long
} // namespace STRING_ROOM
