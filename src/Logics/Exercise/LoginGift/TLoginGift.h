#pragma once

#include "Logics/Exercise/TBaseActivity.h"

class TLoginGift : public TBaseActivity {
public:
    qint32 SignStatus = 0, SignPrice = 0;
    qint32 CurSign = 0, MaxSign = 0;
    Ref<TBaseBox> Fund;
    TBoxes SignList, Itemlist;
};
