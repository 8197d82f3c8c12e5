#pragma once

#include "Platform/Value.h"

#include <QImage>
#include <QSize>
#include <QUrl>

#include <functional>
#include <memory>

class Owner;
class Stage;

// The device that the client runs on.
namespace Device {
bool CopyText(const QString& text); // to the clipboard; false when it doesn't take it
QString CopiedText();
QImage CopiedPicture(); // a picture, or a file that holds one; null: neither

// http and https; anything else opens nothing and gives false, and so does a computer without a browser.
bool OpenInBrowser(const QString& address);
void KeepAwake(bool awake); // the screen, until told otherwise, if the system allows it
void Exit();                // after the current event

struct Facts {
    QString Processor; // its architecture
    QString System;    // the operating system's name
    QString Runtime;   // the version of what the client stands on
    QSize Screen;      // in pixels
    int Dpi = 0;
    bool Has64Bits = false;
    bool HasTouchScreen = false;
};
Facts Describe();

// How the player points at present: with a finger, or with a mouse or a pen. The window tells it with each press.
bool PointsWithFinger();
void SetPointsWithFinger(bool finger);

// In bytes. Cheap enough to be asked on every frame.
struct Memory {
    qint64 InUse = 0;   // of the process's own
    qint64 Private = 0; // asked for, in use or not
    qint64 Free() const { return std::max<qint64>(Private - InUse, 0); }
};
Memory MeasureMemory();
// The client's clock stands still while the computer sleeps: how many milliseconds that has been since it was started.
qint64 TimeAsleep();

// Caches let go of what they can make again, and the system gets back what is free.
void TrimMemory();
void OnTrimMemory(Owner* owner, std::function<void()> release);

// The stage is told from here on when the application goes to the background (App::Background: minimised, or out of
// sight) and comes back, and hears of the system's back key as a key down. The application exits when that isn't
// prevented.
void Serve(Stage& stage);
inline constexpr int BackKey = 166;

// A library of a phone's system that stands outside this program. Its functions are called by name and may throw.
class Extension {
public:
    virtual ~Extension() = default;
    virtual Value Call(const QString& function, const Value::Items& arguments) = 0;
};

// A web page that hosts this program. Its functions are called by name and may throw.
class Page : public Extension {
public:
    // Lets the page call this in its turn, by this name.
    virtual void Offer(const QString& name, std::function<Value(const Value& argument)> function) = 0;
};

// What differs from system to system. This is the desktop's form, which has nothing of what only a phone has: no
// extensions (a foreground service, the permission to notify) and no soft keyboard.
class Machine {
public:
    virtual ~Machine() = default;
    virtual bool OpenInBrowser(const QUrl& address);
    virtual void KeepAwake(bool awake);
    virtual void Exit();

    virtual bool HasExtension(const QString& /*id*/) const { return false; }
    virtual std::shared_ptr<Extension> OpenExtension(const QString& /*id*/) { return {}; } // none, or an error
    virtual Page* HostingPage() { return nullptr; }

    // What brings the stage to the screen: "raster" paints each picture once and keeps it.
    virtual QString Rendering() const { return u"raster"_s; }

    struct Keyboard {
        bool Numeric = false;
        QString EnterKey; // its label: "done", "go", "next"
    };
    virtual bool HasTouchScreen() const;
    virtual bool HasSoftKeyboard() const { return false; }
    virtual void ShowSoftKeyboard(const Keyboard&) {}
    virtual void HideSoftKeyboard() {}
};
Machine& Current();
void Use(std::unique_ptr<Machine> machine); // none: the desktop's again
} // namespace Device
