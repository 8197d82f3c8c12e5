#pragma once

#include "Foundation/Utilities/TUtilityString.h"

// A system text with its marks turned into what the table can't hold: %L is <, %R is > and %X is /.
// The text as it stands, elsewhere called ConsumeFrame, is TUtilityString::GetText.
//
//     TUtilityString::Format(ConsumeFrameCopy(TEXTID_Fruits).DescribeString(), count)
class ConsumeFrameCopy {
public:
    explicit ConsumeFrameCopy(quint32 key) : FDescribeString(TUtilityString::GetText(key)) {}
    QString DescribeString() const {
        return QString(FDescribeString).replace(u"%L"_s, u"<"_s).replace(u"%R"_s, u">"_s).replace(u"%X"_s, u"/"_s);
    }

private:
    QString FDescribeString;
};
