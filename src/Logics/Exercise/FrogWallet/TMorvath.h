#pragma once

#include "Logics/Exercise/FrogWallet/TWalletActivity.h"

// The practice of the Morvath: souls light nine flames, each of which brings certificates, and these let the beast grow
// ten tails. Each tail has a reward.
class TMorvath : public TWalletActivity {
public:
    static constexpr qint32 SOUL_COUNT = 9, TAIL_COUNT = 10;
    using TNumbers = QList<qint32>;

    qint32 CurSoul = 0, CurMorvath = 0; // points
    qint32 ExchangeScale = 0;           // points for the Morvath that a certificate is worth
    qint32 FireColor = 0;
    TNumbers RewardID = TNumbers(TAIL_COUNT), RewardColor = TNumbers(TAIL_COUNT);
    TNumbers DisplaySoulConfig = TNumbers(SOUL_COUNT); // souls that each flame takes
    TNumbers RealSoulConfig = TNumbers(SOUL_COUNT);    // with all before it
    TNumbers CertificateConfig = TNumbers(SOUL_COUNT); // that it brings
    TNumbers DisplayMorvathConfig = TNumbers(TAIL_COUNT), RealMorvathConfig = TNumbers(TAIL_COUNT); // the same of tails
    QList<TInventories> Rewards = QList<TInventories>(TAIL_COUNT);
    qint32 ChangeTabIndex = 0; // what the window shows: the flames or the tails

    void ChangeBoxStatus(qint32 reward, qint32 status, qint32 value) override;
    TInventories Collect(qint32 reward) override;
    qint32 GetCurSoulIndex() const; // how many of them there are
    qint32 GetCurTailIndex() const;
    QString GetNextSoulDesc() const;
    QString GetNextTailDesc() const;
    bool IsFinish() const { return GetCurTailIndex() == TAIL_COUNT; }

    void Fields(FieldVisitor& v) { Fields(v, false); }
    void Fields(FieldVisitor& v, bool alone);
};

// As it travels when it is an event of its own.
struct TMorvathAlone {
    TMorvath* Event;
    void Fields(FieldVisitor& v) { Event->Fields(v, true); }
};
