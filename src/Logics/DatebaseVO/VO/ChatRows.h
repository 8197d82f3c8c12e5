#pragma once

#include "Logics/DatebaseVO/TDatebaseVO.h"

// A chat channel; the row's id is its type.
struct TChannelChet : TRow<CONST_DATEBASEVO::RESOURCEID_ChannelChet> {
    QString Name;
    qint32 AllowSend = 0, HasCooldown = 0, CoolTime = 0, TargetType = 0;
    bool AllowShow = false;
    QString TextColor;
    bool IsChannel = false;
    QString CanUseId;
    bool NeedAuth = false;
    qint32 LevelAnalog = 0;
    void Fields(FieldVisitor& v) override;

    QList<quint32> CanUseIds;
    void Derive() override;
};

// An announcement of the server: its template and where it shows.
struct TPost : TRow<CONST_DATEBASEVO::RESOURCEID_Post> {
    quint32 Channel = 0;
    QString Show, TemplateTaskFront, TextColorText;
    quint32 TextSize = 0;
    QString Event, Delay;
    void Fields(FieldVisitor& v) override;

    QStringList ShowChannels; // channel numbers
    quint32 TextColor = 0;
    QList<qint32> Time; // hour and minute at which the chat shows it by itself; empty: only when the server says so
    void Derive() override;

protected:
    QString FromXml(const QString& text) const override { return WithBrackets(text); }
};
