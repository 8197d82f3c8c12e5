/*
 * Keeps this run's secrets in memory, one shared Entry for a key, and brings the keychain in step
 * behind them. Set and Get change the entry and then call Go, which answers those who wait once
 * the value is known and starts at most one keychain operation for the entry. When that operation
 * ends, Go runs again, until nothing is unsaved and nobody waits.
 */
#include "Platform/Secret.h"

#include "Platform/Clock.h"
#include "Platform/Errors.h"

#include <QCoreApplication>

#include <qt6keychain/keychain.h>

#include <map>
#include <optional>
#include <vector>

namespace {
class MachineKeychain : public Secrets::Keychain {
public:
    void Read(const QString& key, std::function<void(const QString& secret)> done) override {
        auto* job = new QKeychain::ReadPasswordJob(QCoreApplication::applicationName());
        Start(job, key, [=, this] {
            // A missing entry is a normal answer and no failure, though `done` gets "" in both
            // cases.
            Fails = job->error() != QKeychain::NoError && job->error() != QKeychain::EntryNotFound;
            done(job->error() ? QString() : job->textData());
        });
    }
    void Write(const QString& key, const QString& secret, std::function<void()> done) override {
        // An empty secret deletes the entry, which is how Remove works through Set.
        if (secret.isEmpty())
            return Start(new QKeychain::DeletePasswordJob(QCoreApplication::applicationName()), key, done);
        auto* job = new QKeychain::WritePasswordJob(QCoreApplication::applicationName());
        job->setTextData(secret);
        Start(job, key, done);
    }

private:
    static void Start(QKeychain::Job* job, const QString& key, std::function<void()> done) {
        job->setKey(key);
        job->setInsecureFallback(false);
        QObject::connect(job, &QKeychain::Job::finished, job, [job, done = std::move(done)] {
            using namespace QKeychain;
            // Other errors mean that there is no keychain, or nothing in it.
            for (const Error refused : {CouldNotDeleteEntry, AccessDenied, AccessDeniedByUser})
                if (job->error() == refused) Report(u"The keychain refuses: "_s + job->errorString());
            Guarded("Keychain", done);
        });
        job->start();
    }
};

// What this run knows of one secret. The keychain is told one thing at a time, and of several changes only the last.
struct Entry {
    // Held here as well, so that an operation still running after Use keeps its keychain alive.
    std::shared_ptr<Secrets::Keychain> Keychain;
    std::optional<QString> Known;
    // Unsaved means that no write of the present Known has begun. If "b" and then "c" are set
    // while "a" is being written, the next write takes "c" and "b" is skipped.
    bool Unsaved = false, Busy = false;
    struct Asked {
        Weak<Owner> By;
        std::function<void(const QString&)> Then;
    };
    std::vector<Asked> Waiting;
};

struct {
    std::shared_ptr<Secrets::Keychain> Keychain = std::make_shared<MachineKeychain>();
    std::map<QString, std::shared_ptr<Entry>> Entries;
} All;

void Go(const QString& key, const std::shared_ptr<Entry>& entry) {
    // The list is emptied before anyone is answered, so each is answered once. Whoever has ended
    // by now is passed over.
    if (entry->Known)
        for (const auto& [by, then] : std::exchange(entry->Waiting, {}))
            if (by) Clock::After(0, by.Get(), [then = then, secret = *entry->Known] { then(secret); });
    if (entry->Busy || (!entry->Unsaved && entry->Waiting.empty())) return;
    // Raised before the call, because a keychain may answer at once and its callback lowers it
    // again.
    entry->Busy = true;
    if (std::exchange(entry->Unsaved, false)) {
        entry->Keychain->Write(key, *entry->Known, [=] {
            entry->Busy = false;
            Go(key, entry);
        });
    } else {
        entry->Keychain->Read(key, [=](const QString& secret) {
            entry->Busy = false;
            // A value set while the read was under way is newer and stays.
            if (!entry->Known) entry->Known = secret;
            Go(key, entry);
        });
    }
}

std::shared_ptr<Entry> Find(const QString& key) {
    auto& entry = All.Entries[key];
    if (!entry) entry = std::make_shared<Entry>(All.Keychain);
    return entry;
}
} // namespace

namespace Secrets {
void Set(const QString& key, const QString& secret) {
    const auto entry = Find(key);
    entry->Known = secret;
    entry->Unsaved = true;
    Go(key, entry);
}

void Remove(const QString& key) { Set(key, {}); }
bool AreKept() { return !All.Keychain->Fails; }

void Get(const QString& key, Owner* owner, std::function<void(const QString&)> then) {
    const auto entry = Find(key);
    entry->Waiting.push_back({owner, std::move(then)});
    Go(key, entry);
}

void Use(std::shared_ptr<Keychain> keychain) {
    All = {keychain ? std::move(keychain) : std::make_shared<MachineKeychain>(), {}};
}
} // namespace Secrets
