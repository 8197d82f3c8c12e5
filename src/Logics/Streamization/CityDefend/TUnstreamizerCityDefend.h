#pragma once

#include "Foundation/Streamization/TUnstreamizer.h"
#include "Logics/CityDefend/TCityDefendData.h"

class TUnstreamizerCityDefend : public TUnstreamizer<TCityDefendData> {
public:
    void UnstreamizeCityDefendHero(ByteBuffer& stream, TCityDefendData& data);
    void UnstreamizeCityDefendRank(ByteBuffer& stream, TCityDefendRanks& ranks); // without an entry the old one stays
    void UnstreamizeCityDefendReport(ByteBuffer& stream, TCityDefendReports& reports);
    static Ref<TCityDefendHero> DoorHero(const TCityDefendHero& hero); // his entry in the list of those at the gate

protected:
    void UnstreamizationPerform(ByteBuffer& stream, TCityDefendData& data, void* context) override;
};
