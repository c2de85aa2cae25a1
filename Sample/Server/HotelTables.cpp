// The dorm's interiors: every model in every series.
#include "Sample/Server/Content.h"
#include "Screens/Hotel/HotelConst.h"

using namespace Engine;
using Sample::Content;
using Row = Content::Map;
using Rows = Content::List;

namespace {
constexpr int BONUS_PIECES = 3;

int IdOf(const Value& series, const Value& model) {
  return 100 * series["series_id"].Or(0) + model["model_id"].Or(0);
}
std::string NameOf(const Value& series, const Value& model) {
  if (model["sub_category_id"] == int(HotelConstant::StaticInteriorSubCategory::Background))
    return series["scenery"].ToText();
  return series["name"].ToText() + model["name"].ToText();
}
}  // namespace

CONTENT_TABLE(MstHotelInterior) {
  Rows rows;
  for (auto& series : Content::Table("HotelSeries"))
    for (auto& model : Content::Table("HotelModel")) {
      const int rank = model["rank"].Or(1), cells = model["size_x"].Or(1) * model["size_y"].Or(1);
      rows.push_back(Row{{"interior_id", IdOf(series, model)},
                         {"name", NameOf(series, model)},
                         {"description", "インテリアガチャやショップで入手"},
                         {"sub_category_id", model["sub_category_id"]},
                         {"size_x", model["size_x"]},
                         {"size_y", model["size_y"]},
                         {"rank", rank},
                         {"series_id", series["series_id"]},
                         {"model_id", model["model_id"]},
                         {"sell_price", 500 * rank * rank * (1 + cells)}});
    }
  return rows;
}
CONTENT_TABLE(MstHotelInteriorBonus) {
  Rows rows;
  for (auto& series : Content::Table("HotelSeries"))
    for (auto& model : Content::Table("HotelModel")) {
      auto* camp = Content::Find("MstCamp", "camp_id", series["series_id"]);
      if (!camp || model["bonus"].ToText().empty()) continue;
      rows.push_back(Row{{"interior_id", IdOf(series, model)},
                         {"bonus_type", int(HotelConst::InteriorBonusType::CAMP)},
                         {"bonus_target_id", series["series_id"]},
                         {"effect", model["bonus"]},
                         {"max_duplicate_count", BONUS_PIECES},
                         {"description", Format("1つにつき、{0}の{1}（{2}個まで）", camp->Get("name"),
                                                model["bonus_text"], BONUS_PIECES)}});
    }
  return rows;
}
