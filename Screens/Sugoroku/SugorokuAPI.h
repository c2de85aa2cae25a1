// The requests of the board game. What changes the player's belongings is merged when the reply arrives; the
// board's own records are the caller's to read.
#pragma once
#include "Screens/Sugoroku/SugorokuRecords.h"
#include "Scripts/Common/Network/APIResult.h"

struct SugorokuAPI {
  using Reply = Engine::Task<APIResult>;
  static Reply Index();
  static Reply RollDice();
  static Reply BuyDice(int count);
  static Reply AnswerQuiz(int answerId);

  static Reply LevelUpSpace(Sugoroku::SpaceType type, int level);
  static Reply RepairSpace(Sugoroku::SpaceType type);
  static Reply GetMapLevelDetail();
  static Reply GetVisitLog();

  static Reply LotOther(bool isRevenge);
  static Reply VisitOther(int64_t otherUserId, bool isRevenge);
  static Reply GetCurrentKeepReward();
  static Reply UseCamouflageItem();
  static Reply PayPenalty();
  static Reply ReturnToSelfMap();

  static Reply BuyGoods(int goodsIndex);
  static Reply GetRewardScore();
  static Reply AcquireRewardScore(int itemId);
  static Reply GetAchievement();
  static Reply ReceiveAchievementReward(int seriesId, int receiveId);
};
