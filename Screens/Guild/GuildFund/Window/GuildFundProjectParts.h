// A project in a list: its picture, rank and target, with the way to its rewards or to its supporters.
#pragma once
#include "Engine/Engine.h"

struct GuildFundData;
class GuildFundProjectRank;
struct MstGuildFundProject;

class GuildFundProjectParts : public Engine::Component {
 public:
  HAS_FIELDS
  void Init(const MstGuildFundProject& project, const GuildFundData& data);
  void SetDetailButtonAction(Engine::Action<> onClick);  // in place of the button for the rewards

 private:
  Engine::Ptr<Engine::Image> _imageFund;
  Engine::Ptr<GuildFundProjectRank> _projectRank;
  Engine::Ptr<Engine::SceneObject> _objRock;
  Engine::Ptr<Engine::Label> _textTitle, _textTargetAmount, _textOpeningLevel;
  Engine::Ptr<Engine::Button> _buttonFundReward, _buttonDetail;
};
