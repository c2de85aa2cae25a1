// The chronicle's pass. The shop sells it and hands out its levels like those of its own reward passes.
#include "Sample/Server/Archive.h"
#include "Sample/Server/Chronicle.h"
#include "Sample/Server/GiftPacks.h"
#include "Sample/Server/Rewards.h"

using namespace Engine;
using namespace Sample;
using Row = Value::Map;
using Rows = Value::List;

// Describes a copy of the pack's row, so the player's state never gets into the shared content.
static Value Pass(Call& call) {
  Value pass = *Content::Find("GiftPack", "tab", "chronicle");
  Chronicle::DescribePass(call, pass);
  return pass;
}
// The track names two fields: "premium" reads the item from premium and its number from
// premium_amount, which is 1 when left out.
static Value GiftIn(const Value& level, const std::string& track) {
  return ItemGift(level[track].Or(0), level[track + "_amount"].Or(1));
}

// Adds the player's state to a pack: each level with what is reached and fetched, the episodes,
// and one flag for whether anything waits. Levels are measured by the bookmarks owned now, not by
// a count of their own.
void Chronicle::DescribePass(Call& call, Value& pack) {
  const Row state = Shop::StateOf(call, pack);
  const bool isOpen = state.Get("count").Or(0) > 0;
  const int64_t point = call.Amount(BOOKMARK);
  Rows levels, episodes;
  bool isReceivable = false;
  for (auto& row : Content::Table("ChroniclePassLevel")) {
    const std::string level = row["level"].ToText();
    // What was fetched is known by keys made of track and level, such as "normal3" and "premium3".
    const bool isReached = point >= row["need_point"].Or(0), hasNormal = state.Contains("normal" + level),
               hasPremium = state.Contains("premium" + level);
    // A reached level whose normal gift was fetched has nothing waiting while the premium track is
    // closed; once the pass is bought, its premium gift makes the flag true again.
    isReceivable |= isReached && (!hasNormal || (isOpen && !hasPremium));
    levels.push_back(Row{{"level", row["level"]},
                         {"need_point", row["need_point"]},
                         {"is_enough_point", int(isReached)},
                         {"is_normal_receive", int(hasNormal)},
                         {"is_premium_receive", int(hasPremium)},
                         {"normal", Rows{GiftIn(row, "normal")}},
                         {"premium", Rows{GiftIn(row, "premium"), GiftIn(row, "extra")}}});
  }
  // Only episodes whose price in bookmarks equals the points of some level are listed, each with
  // that level as its condition.
  for (Value episode : Episodes())
    if (auto* level = Content::Find("ChroniclePassLevel", "need_point", episode["unlock_amount"])) {
      auto& told = episode.EditMap();  // in short, by how it begins
      told["condition_1"] = level->Get("level");
      // Must come before sub_title is replaced, as it joins the old one into the title.
      told["title"] = Format("{0}「{1}」", episode["title"].ToText(), episode["sub_title"].ToText());
      // Each listed episode needs a row in EpisodeLine; the first one found gives the text.
      told["sub_title"] =
          Content::Find("EpisodeLine", "episode_id", episode["episode_id"])->Get("text").ToText() +
          "\n解放すると、「ストーリー」で読めます。";
      episodes.push_back(episode);
    }

  auto& row = pack.EditMap();
  row["is_open_premium"] = isOpen;
  row["close_time"] = ToText(KeptFor(call).close);
  row["reward_detail_data"] = Row{{"item_id", BOOKMARK},
                                  {"point", point},
                                  {"is_receivable", int(isReceivable)},
                                  {"items", levels},
                                  {"mst_episode_event", episodes}};
}
// Describes the whole pass and reads its flag, so the badge and the page cannot disagree.
bool Chronicle::HasPassReward(Call& call) { return Pass(call)["reward_detail_data"]["is_receivable"] == 1; }
void Chronicle::SendPassPoints(Call& call) {
  call.reply["UserTargetItemData"] = Row{{"item_id", BOOKMARK}, {"amount", call.Amount(BOOKMARK)}};
  call.reply["JumpGiftPackEventCategory"] = Content::Record("Chronicle").Get("jump_gift_pack_category");
  call.reply["HasUnreadEpisode"] = Archive::HasUnread(call, "unlock_item", BOOKMARK);
  SendState(call);
}

OPERATION(EventChronicle, getPremiumPassInfo) {
  Value pass = Pass(call);
  // Looked up by the pack's id and added only here, as DescribePass leaves the contents out.
  const Rows contents = Shop::GiftsOf(pass["gift_pack_id"]);
  pass.EditMap()["gift_set_data"] = contents;
  call.reply["GiftPackData"] = Rows{pass};
}
