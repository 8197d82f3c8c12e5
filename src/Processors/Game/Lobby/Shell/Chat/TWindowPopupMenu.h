#pragma once

#include "Components/Standard/TUIButton.h"
#include "Foundation/UI/TUIComponent.h"

// A menu over the chat: buttons above each other. It hides once one of them is chosen.
class TWindowPopupMenu : public TUIComponent {
public:
    std::function<void(qint32 entry)> OnSelect;

    void Construct(TUIComponent* parent, const QString& looks, qint32 count);
    void SetUsable(qint32 entry, bool usable) { FEntries[entry].SetEnabled(usable); }
    void SetCaption(qint32 entry, const QString& caption) { FEntries[entry].SetCaption(caption); }

protected:
    virtual void Choose(qint32 entry);
    QList<TUIButton> FEntries;

private:
    void EntryOnClick(Event& event);
};

// The channels that one can write to. One that has just been used shows for how long it rests.
class TWindowChannelSelectPopupMenu : public TWindowPopupMenu {
public:
    void Construct(TUIComponent* parent);
    void SetChannel(qint32 entry, const QString& name, qint32 cooling);

    qint32 CurChannelIndex() const { return FCurrent; }
    void SetCurChannelIndex(qint32 entry) { FCurrent = entry; }
    const QString& GetCurChannelName() const { return FChannels[FCurrent].Name; }
    bool IsCooling() const { return Rest(FCurrent) > 0; }
    void StartCooling();
    void Update(); // once a frame

protected:
    void Choose(qint32 entry) override;

private:
    struct TChannel {
        QString Name;
        qint32 Cooling = 0;  // milliseconds
        qint32 LastTick = 0; // of the last message
        qint32 ShownRest = 0;
    };
    qint32 Rest(qint32 entry) const;

    QList<TChannel> FChannels;
    qint32 FCurrent = 0;
};
