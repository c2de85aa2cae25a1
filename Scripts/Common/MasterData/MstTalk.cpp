/*
 * Turns a room's id text into numbers; empty text changes nothing.
 */
#include "Scripts/Common/MasterData/MstTalk.h"

#include "Scripts/Common/NumberList.h"

void MstTalkRoom::MakeCharacterIdList() {
  if (!character_id_csv.empty()) characterIdList = NumbersOf(character_id_csv);
}
