// The boards of field and territory, and the elder badges of the control menu.
#include "Sample/Server/Hubs.h"

#include "Sample/Server/Archive.h"
#include "Sample/Server/Arena.h"
#include "Sample/Server/Daily.h"
#include "Sample/Server/DungeonRun.h"
#include "Sample/Server/Events.h"
#include "Sample/Server/Gacha.h"
#include "Sample/Server/GrandPrix.h"
#include "Sample/Server/Hotel.h"
#include "Sample/Server/Idols.h"
#include "Sample/Server/Labyrinth.h"
#include "Sample/Server/Missions.h"
#include "Sample/Server/Preregister.h"
#include "Sample/Server/Profile.h"
#include "Sample/Server/Rewards.h"
#include "Sample/Server/SugorokuGame.h"
#include "Sample/Server/Talk.h"
#include "Sample/Server/Tour.h"
#include "Sample/Server/UserRanking.h"
#include "Scripts/Common/AppConstData.h"

using namespace Engine;
using Sample::Content;
using Row = Value::Map;

void Sample::SendFrameMarks(Call& call) {
  call.reply["IsExistFreeGacha"] = int(HasFreeDraw(call));
  call.reply["EnableReceiveElderBadge"] = call.player["elder_badge_waits"].Or(0);
  call.reply["HasPreregisterReward"] = int(HasPreregisterReward(call));
  call.reply["IsNewsBadgeActive"] = int(HasUnreadNews(call));
  call.reply["IsAchievementBadgeActive"] = int(HasAchievementToClaim(call));
  call.reply["NewAchievementReward"] = int(HasAchievementToClaim(call));
  call.reply["IsTheaterRoomBadgeActive"] = int(Archive::HasUnread(call));
  call.reply["NewTalkMessage"] = UnreadTalkCount(call);
  SendLessonMark(call);
  call.reply["IsLevelSyncBadgeActive"] = int(HasRoomInLevelSync(call));
  SendBlessingMark(call);
  SendArenaMarks(call);
  GrandPrix::SendMark(call);
  SendSugorokuMark(call);
  SendKeepGachaEntry(call);
  SendPromotionMark(call);
  SendLabyrinthMark(call);
  SendEventMarks(call);
  SendMissionMarks(call);
  SendDispatchMark(call);
  Tour::SendMark(call);
}

static Value& LastVisit(Sample::Call& call, int contentId) {
  return call.Player("last_visits").EditMap()[std::to_string(contentId)];
}
void Sample::NoteVisit(Call& call, int contentId) { LastVisit(call, contentId) = Today(call); }
bool Sample::AwaitsVisit(Call& call, int contentId) {
  return LastVisit(call, contentId).ToText() != Today(call);
}

float Sample::RewardRate(EventRewardUpConst::ContentID content) {
  auto* campaign = Content::Find("RunningRewardUp", "content_id", int(content));
  return campaign ? campaign->Get("rate").Or(1.f) : 1;
}

OPERATION(Field, index) {
  SendLabyrinthNews(call);
  call.reply["EventDungeonId"] = Content::Table("Promotion").front()["dungeon_id"];
  auto& contents = call.reply["FieldContentData"].EditMap();
  using namespace AppConstData::ContentRelease::ContentID;
  contents[std::to_string(CONTENT_ID_PVP_TOP)] = BestOfStages(call);
  contents[std::to_string(CONTENT_ID_TOWER)] = BestOfTower(call);
  contents[std::to_string(CONTENT_ID_PVP_EXTRA)] = Sample::GrandPrix::LastChampion(call);
  call.reply["MstEventRewardUp"] = Content::Table("RunningRewardUp");
}
OPERATION(Territory, index) {
  using namespace AppConstData::ContentRelease::ContentID;
  call.reply["BadgeData"] = Row{{std::to_string(CONTENT_ID_HOTEL_TOP), int(HasVisitGift(call))},
                                {std::to_string(CONTENT_ID_LEVEL_SYNC), int(HasRoomInLevelSync(call))}};
  call.reply["MstEventRewardUp"] = Content::Table("RunningRewardUp");
}
OPERATION(Territory, tutorialUnitRankUp) { Territory_index(call); }

OPERATION(Home, getElderBadge) { call.reply["GiftList"] = Content::Table("ElderBadgeGift"); }
OPERATION(Home, receiveElderBadge) {
  if (!std::exchange(call.player["elder_badge_waits"], 0).Or(0)) return call.Refuse("すでに受け取っています");
  for (auto& gift : Content::Table("ElderBadgeGift")) Sample::Receive(call, gift);
  call.reply["AddGift"] = Content::Table("ElderBadgeGift");
}
