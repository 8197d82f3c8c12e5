#pragma once

#include <functional>
#include <type_traits>

// Told by a record whenever one of its values changes. The record's owner reads it and clears it, or is called.
class TStubModification {
public:
    std::function<void()> OnModified;

    bool Modified() const { return FModified; }
    void SetModified(bool modified) {
        FModified = modified;
        if (modified && OnModified) OnModified();
    }

private:
    bool FModified = false;
};

// The base of such a record. Its owner may be none; a copy would tell the wrong one.
class TModifiable {
public:
    TModifiable(const TModifiable&) = delete;
    TModifiable& operator=(const TModifiable&) = delete;

protected:
    explicit TModifiable(TStubModification* modification) : FStubModification(modification) {}
    ~TModifiable() = default;
    template <class T> void Change(T& field, const std::type_identity_t<T>& value) {
        if (field == value) return;
        field = value;
        if (FStubModification) FStubModification->SetModified(true);
    }

private:
    TStubModification* FStubModification;
};
