// The assistant rolls the dice of the fan meeting until none is left, and tells what each roll has brought.
#pragma once
#include "Screens/Assistant/AssistantRun.h"
#include "Scripts/Common/AppConstData.h"
#include "Scripts/Common/AppFeatureConstData.h"
#include "Scripts/Common/GiftData.h"
#include "Scripts/Common/Network/APIResult.h"

class SugorokuChore {
 public:
  using Lines = std::vector<AssistantRun::Line>;
  // What the reply of one roll tells.
  class Roll {
   public:
    explicit Roll(APIResult reply);
    Lines OnTheWay() const;  // a pause follows each of these
    Lines AtTheEnd() const;
    bool Has(AppConstData::Sugoroku::EventType type) const { return First(type); }

   private:
    struct Outcome {
      AppConstData::Sugoroku::EventType event_type{};
      AppConstData::Sugoroku::SpaceType space_type{};
      int space_id = 0, item_id = 0;
      int64_t amount = 0;
      std::string detail;
      FIELDS(event_type, space_type, space_id, item_id, amount, detail)
    };
    const Outcome* First(AppConstData::Sugoroku::EventType type) const;
    std::vector<GiftData> ItemsOf(AppConstData::Sugoroku::EventType type) const;
    bool HasGathered() const;

    APIResult _reply;
    std::vector<Outcome> _all, _outcomes;  // with and without those of a lap
  };

  static Engine::Task<> ExecuteSugoroku(AssistantRun::Ref run);
};
