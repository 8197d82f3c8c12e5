#pragma once

#include "Logics/DatebaseVO/RowItems.h"
#include "Platform/Fields.h"

// Lists in the packets of events that have a form of their own.

// Items: how many, then the number of each article with its quantity. An unknown one is reported, and has no name.
template <class Count> struct CountedItems {
    static void Read(ByteBuffer& from, TInventories& items) {
        QList<quint32> articles, quantities;
        for (qint64 left = from.Read<Count>(); left > 0; --left) {
            articles += from.Read<quint32>();
            quantities += from.Read<quint32>();
        }
        items = RowItems::Make(articles, quantities);
    }
    static void Write(ByteBuffer& to, const TInventories& items) {
        to.Write<Count>(Count(items.Count()));
        for (const auto& item : items) {
            to.Write<quint32>(item->IDTemplate);
            to.Write<quint32>(item->Quantity);
        }
    }
};

// Records of which only some fields travel, in this order:
// `As<CountedFields<quint16, &TBaseBox::Price, &TBaseBox::Inventories>>(Rewards)`
template <class Count, auto... Members> struct CountedFields {
    template <class R> static void Read(ByteBuffer& from, QList<Ref<R>>& list) {
        ReadList(from, from.Read<Count>(), list, [&](Ref<R>& entry) {
            entry = Create<R>();
            (Codec<std::remove_reference_t<decltype((*entry).*Members)>>::Read(from, (*entry).*Members), ...);
        });
    }
    template <class R> static void Write(ByteBuffer& to, const QList<Ref<R>>& list) {
        to.Write<Count>(Count(list.size()));
        for (const auto& entry : list)
            (Codec<std::remove_reference_t<decltype((*entry).*Members)>>::Write(to, (*entry).*Members), ...);
    }

private:
    template <class T> using Codec = std::conditional_t<std::same_as<T, TInventories>, CountedItems<Count>, Wire<T>>;
};

// What only whoever asks for it is told. To others the list is empty, and they keep what they know.
template <class Codec> struct ToldOnce {
    template <class L> static void Read(ByteBuffer& from, L& list) {
        L told;
        Codec::Read(from, told);
        if (told.begin() != told.end()) list = std::move(told);
    }
    template <class L> static void Write(ByteBuffer& to, const L& list) { Codec::Write(to, list); }
};
