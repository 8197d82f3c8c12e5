/*
 * Connects the program to the desktop through Qt, D-Bus and the C library: clipboard, browser,
 * screen saver, memory and background state. What may differ between machines goes through the
 * installed Machine, which Use replaces. TrimMemory lets the registered caches release first and
 * then returns heap memory if enough lies idle. Serve creates a Watcher, which turns application
 * events into events and keys of the stage.
 */
#include "Platform/Device.h"

#include "Platform/Display/Stage.h"

#include <QClipboard>
#include <QDBusConnection>
#include <QDBusMessage>
#include <QDesktopServices>
#include <QFile>
#include <QGuiApplication>
#include <QInputDevice>
#include <QKeyEvent>
#include <QMimeData>
#include <QScreen>
#include <QSysInfo>
#include <QWindow>

#include <ctime>
#include <malloc.h>
#include <unistd.h>

namespace {
// 32 MiB of growth in idle memory since the last trim.
constexpr qint64 WorthGivingBack = 32 << 20; // it takes longer than a frame may

struct Cache {
    Weak<Owner> Holder;
    std::function<void()> Release;
};

std::vector<Cache>& Caches() {
    static std::vector<Cache> caches;
    return caches;
}

// Made at the first use, so there is a machine even if Use was never called.
std::unique_ptr<Device::Machine>& Installed() {
    static auto machine = std::make_unique<Device::Machine>();
    return machine;
}

// What lies in memory and isn't used: free parts of the heap, as long as the system hasn't got them back, and a rest.
qint64 Idle() {
    const struct mallinfo2 heap = mallinfo2();
    // Resident private memory less what the program has allocated, in the heap and in mappings of
    // its own. Allocated pages that were never touched aren't resident, so this can fall below 0.
    return Device::MeasureMemory().InUse - qint64(heap.uordblks + heap.hblkhd);
}

// Hears what happens to the application before its windows do.
class Watcher : public QObject {
public:
    // The application is the parent and deletes it; the stage is held weakly and may end earlier.
    explicit Watcher(Stage& stage) : QObject(qApp), FStage(&stage) { qApp->installEventFilter(this); }

    bool eventFilter(QObject* target, QEvent* event) override {
        if (!FStage) return false;
        switch (event->type()) {
        case QEvent::ApplicationStateChange:
            // Covers suspended and hidden. An inactive application, which has merely lost the
            // focus, still counts as being in front.
            FHidden = qGuiApp->applicationState() <= Qt::ApplicationHidden;
            Tell();
            // False lets the event go on to its target; the watcher only listens here.
            return false;
        case QEvent::WindowStateChange:
            // The filter sees the events of all objects, not just of windows.
            if (const auto* window = qobject_cast<QWindow*>(target)) {
                FMinimised = window->windowStates() & Qt::WindowMinimized;
                Tell();
            }
            return false;
        case QEvent::KeyPress:
            if (static_cast<QKeyEvent*>(event)->key() != Qt::Key_Back) return false;
            Guarded("Back key", [&] {
                // When the stage answers true, the key ends the program.
                if (FStage->KeyDown(Device::BackKey)) Device::Exit();
            });
            // The back key stops here and doesn't reach the window as well.
            return true;
        default:
            return false;
        }
    }

private:
    void Tell() {
        if (std::exchange(FBackground, FHidden || FMinimised) == FBackground) return;
        Guarded("Background", [&] { FStage->Raise(FBackground ? App::Background : App::Foreground); });
    }

    Weak<Stage> FStage;
    bool FHidden = false, FMinimised = false, FBackground = false;
};
} // namespace

namespace Device {
bool CopyText(const QString& text) {
    QGuiApplication::clipboard()->setText(text);
    // Reads the clipboard back, so true means that the text is really there.
    return CopiedText() == text;
}

QString CopiedText() { return QGuiApplication::clipboard()->text(); }

QImage CopiedPicture() {
    const QMimeData* const copied = QGuiApplication::clipboard()->mimeData();
    if (!copied) return {};
    // A picture itself goes before files. Of several files the first is taken; one that isn't
    // local or isn't a picture gives a null image.
    if (copied->hasImage()) return copied->imageData().value<QImage>();
    const auto files = copied->urls();
    return files.isEmpty() ? QImage() : QImage(files.first().toLocalFile());
}

bool OpenInBrowser(const QString& address) {
    const QUrl url(address.trimmed());
    // Other schemes, such as file or mailto, give false without the machine being asked. QUrl has
    // already put the scheme in lower case.
    const bool web = url.scheme() == u"http" || url.scheme() == u"https";
    return web && url.isValid() && !url.host().isEmpty() && Current().OpenInBrowser(url);
}

namespace {
bool FingerPoints = false;
}
bool PointsWithFinger() { return FingerPoints; }
void SetPointsWithFinger(bool finger) { FingerPoints = finger; }

void KeepAwake(bool awake) { Current().KeepAwake(awake); }
void Exit() { Current().Exit(); }

Facts Describe() {
    Facts facts{QSysInfo::currentCpuArchitecture(), QSysInfo::prettyProductName(), QString::fromLatin1(qVersion())};
    if (const QScreen* screen = QGuiApplication::primaryScreen()) {
        // Qt reports sizes in logical pixels: 1280 x 720 at a ratio of 1.5 is 1920 x 1080 on the
        // screen. The density needs the same factor.
        facts.Screen = screen->size() * screen->devicePixelRatio();
        facts.Dpi = qRound(screen->physicalDotsPerInch() * screen->devicePixelRatio());
    }
    // The pointer size of this build, not what the processor could do.
    facts.Has64Bits = QSysInfo::WordSize == 64;
    facts.HasTouchScreen = Current().HasTouchScreen();
    return facts;
}

Memory MeasureMemory() {
    // The kernel gives these figures in pages, hence the factor below.
    QFile file(u"/proc/self/statm"_s);
    if (!file.open(QFile::ReadOnly)) return {};
    const QList<QByteArray> pages = file.readAll().split(' '); // size resident shared text lib data
    if (pages.size() < 6) return {};
    const qint64 page = sysconf(_SC_PAGESIZE);
    // Resident less shared pages first, then data with stack: 50000 resident and 20000 shared
    // pages of 4096 bytes make 122880000 bytes.
    return {(pages[1].toLongLong() - pages[2].toLongLong()) * page, pages[5].toLongLong() * page};
}

qint64 TimeAsleep() {
    timespec all{}, awake{};
    clock_gettime(CLOCK_BOOTTIME, &all);
    clock_gettime(CLOCK_MONOTONIC, &awake);
    // The first clock goes on while the system is suspended, the second doesn't. A negative
    // nanosecond part comes out right: 10.2 s and 7.9 s give 3000 - 700 = 2300.
    return (all.tv_sec - awake.tv_sec) * 1000 + (all.tv_nsec - awake.tv_nsec) / 1'000'000;
}

void TrimMemory() {
    std::erase_if(Caches(), [](const Cache& cache) { return !cache.Holder; });
    // A copy, since a release may register another cache and so move the list. It may also end
    // another holder, which is why each is checked again.
    const auto caches = Caches();
    for (const Cache& cache : caches)
        if (cache.Holder) Guarded("Trim", cache.Release);
    static qint64 rest = 0; // that can't be given back
    const qint64 idle = Idle();
    // Growth is measured from the lowest idle amount since the last trim. With a rest of 10 MiB,
    // 30 idle are left alone and 50 are trimmed; without it, memory that can't be returned would
    // cause a trim on every call.
    rest = std::min(rest, idle);
    if (idle - rest <= WorthGivingBack) return;
    malloc_trim(0);
    // Measured again, as malloc_trim may give back only a part.
    rest = Idle();
}

// Nothing needs to be unregistered: the entry is dropped at the first trim after its owner has
// ended.
void OnTrimMemory(Owner* owner, std::function<void()> release) { Caches().push_back({owner, std::move(release)}); }

void Serve(Stage& stage) { new Watcher(stage); }

bool Machine::OpenInBrowser(const QUrl& address) { return QDesktopServices::openUrl(address); }

void Machine::KeepAwake(bool awake) {
    const QString line = u"awake"_s; // the wish holds as long as this
    // Ends an earlier wish, so repeated calls don't pile up. The connection has its own name, so
    // that closing it leaves other users of the session bus alone.
    QDBusConnection::disconnectFromBus(line);
    if (!awake) return;
    QDBusMessage wish =
        QDBusMessage::createMethodCall(u"org.freedesktop.ScreenSaver"_s, u"/org/freedesktop/ScreenSaver"_s,
                                       u"org.freedesktop.ScreenSaver"_s, u"Inhibit"_s);
    wish << QGuiApplication::applicationDisplayName() << u"Jogo"_s;
    // Sent without waiting for the reply; its cookie isn't needed, since closing the connection
    // withdraws the wish.
    QDBusConnection::connectToBus(QDBusConnection::SessionBus, line).send(wish);
}

// Asks the event loop to end and returns, so the caller's code still runs on.
void Machine::Exit() { QCoreApplication::exit(); }

bool Machine::HasTouchScreen() const {
    for (const QInputDevice* device : QInputDevice::devices())
        if (device->type() == QInputDevice::DeviceType::TouchScreen) return true;
    return false;
}

// The reference is good until the next Use, which destroys the machine before it.
Machine& Current() { return *Installed(); }

// Null brings the default machine back, so Current always has one to return.
void Use(std::unique_ptr<Machine> machine) { Installed() = machine ? std::move(machine) : std::make_unique<Machine>(); }
} // namespace Device
