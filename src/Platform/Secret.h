#pragma once

#include "Platform/Owner.h"

#include <QString>

#include <functional>
#include <memory>

// Small secrets in the machine's keychain, each under a key. Where there is no keychain, or it refuses, a secret lasts
// for this run only; it is never on disk in clear. Nobody waits for the keychain: it may ask the player first.
namespace Secrets {
void Set(const QString& key, const QString& secret);
void Remove(const QString& key);
bool AreKept(); // beyond this run; known once one has been read
// Answers after the current event; "" when there is none.
void Get(const QString& key, Owner* owner, std::function<void(const QString& secret)> then);

// A keychain answers whenever it likes, at once or much later. "" stands for no secret.
class Keychain {
public:
    virtual ~Keychain() = default;
    virtual void Read(const QString& key, std::function<void(const QString& secret)> done) = 0;
    virtual void Write(const QString& key, const QString& secret, std::function<void()> done) = 0;
    bool Fails = false;
};
// The keychain from here on; none: the machine's. Forgets what this run knows, as a new start does.
void Use(std::shared_ptr<Keychain> keychain);
} // namespace Secrets
