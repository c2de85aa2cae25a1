// Memories: pieces become them, and their reveal is noted.
#include "Sample/Server/Archive.h"
#include "Sample/Server/Idols.h"
#include "Scripts/Common/AppConstData.h"

using namespace Sample;

OPERATION(Memory, getMemoryRoute) { call.reply["memoryRoute"] = "ガチャ"; }
OPERATION(Memory, getUnitMemoryDetailData) {
  call.reply["existsAnyUnreadEpisode"] =
      Archive::HasUnread(call, "category", Archive::FIRST_MEMORY_CATEGORY + call.Number("series_id"));
}
OPERATION(Memory, useMemoryPiece) {
  const int itemId = int(call.Number("item_id"));
  auto* piece = Content::Find("MstItem", "item_id", itemId);
  const bool isPiece = piece && piece->Get("type").Or(0) == int(AppConstData::Item::ItemType::MEMORY_PIECE);
  if (!isPiece || call.Find("UserMemory", "memory_id", piece->Get("gift_id")) || !call.Pay(itemId, 1))
    return call.Refuse("このピースは使用できません");
  call.Player("UserMemory").EditList().push_back(Content::Map{{"memory_id", piece->Get("gift_id")}});
  UpdateTrustPoints(call);
  call.Send({"UserMemory", "UserCharacter"});
}
OPERATION(Memory, updateMemoryAnimeState) {
  for (auto& owned : call.Player("UserMemory").EditList())
    if (auto* memory = Content::Find("MstMemory", "memory_id", owned["memory_id"]);
        memory && memory->Get("series_id").Or(int64_t(0)) == call.Number("series_id"))
      owned.EditMap()["is_played_anime"] = 1;
  call.Send("UserMemory");
}
