#pragma once

#include "Foundation/Common/TReferencedList.h"
#include "Logics/HyperStrings/THyperStringElement.h"

// A rich-text message: a line of the chat, an announcement, a broadcast. It comes from TPoolHyperString; whoever keeps
// it past the frame holds it. It holds its elements once for each place, and one element may stand in several messages.
class THyperString : public TPooled<Object> {
public:
    qint32 Count() const { return FElements.Count(); }
    Ptr<THyperStringElement> GetElementByIndex(qint32 index) const { return FElements.At(index); }
    void Add(THyperStringElement* element) { FElements.Add(element); }
    void Insert(qint32 index, THyperStringElement* element) { FElements.Insert(index, element); }
    void Delete(qint32 index) { FElements.DeleteAt(index); }
    void Clear() { FElements.Clear(); }

private:
    TReferencedList<THyperStringElement> FElements;
};
