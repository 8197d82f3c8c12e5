/*
 * Binds the columns of five festival tables to the members of their row types and registers those
 * types. Each Fields hands the visitor pairs of a column name and the member that belongs to it,
 * in chained calls. No row here overrides Derive, so cells kept as text, such as score or items,
 * are left for the reader to interpret.
 */
#include "Logics/DatebaseVO/VO/FestivalRows.h"

#include "Logics/DatebaseVO/Cells.h"
#include "Logics/DatebaseVO/TRowClasses.h"

void TWorldCupVo1::Fields(FieldVisitor& v) {
    // The quoted text is the column's key and is independent of the member's name. Rename a member
    // freely, but keep the text.
    v("name", name)("flag", flag)("odds", odds)("min", min)("max", max)("starttime", starttime)("endtime", endtime);
    v("deadline", deadline)("group", group);
}

void TWorldCupVo2::Fields(FieldVisitor& v) {
    v("hometeam", hometeam)("guestteam", guestteam)("matchday", matchday)("deadline", deadline)("win", win);
    v("draw", draw)("defeat", defeat)("single", single)("max", max)("results", results)("score", score);
    v("currency", currency)("awardtime", awardtime)("page", page);
}

void TWorldCupVo3::Fields(FieldVisitor& v) {
    v("item", item)("num", num)("price", price)("personallimit", personallimit)("servicelimit", servicelimit);
}

void TNewSpring2018Config1::Fields(FieldVisitor& v) {
    v("bigType", bigType)("remark", remark)("id", id)("limit", limit)("level", level)("needScore", needScore);
    v("items", items);
}

void TNewSpring2018Config2::Fields(FieldVisitor& v) {
    v("id", id)("bigType", bigType)("startTime", startTime)("endTime", endTime)("name", name)("houduan", houduan);
    v("qianduan", qianduan)("orgPrice", orgPrice)("dadao", dadao)("jifeng", jifeng)("photo", photo);
    v("chongzhi", chongzhi);
}

void FeatureFestivalRows(TFeatures& features) {
    // A further row type must be added to this list too, as defining its Fields doesn't register
    // it.
    AddRows<TWorldCupVo1, TWorldCupVo2, TWorldCupVo3, TNewSpring2018Config1, TNewSpring2018Config2>(features);
}
