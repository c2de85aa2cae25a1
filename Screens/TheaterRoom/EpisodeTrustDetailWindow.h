// Lists what each level of trust with a character brings; those not reached yet are grey.
#pragma once
#include "Scripts/Common/MasterData/MstEpisodeTrust.h"
#include "Scripts/Common/MasterData/Table.h"
#include "Scripts/Common/Window/VantorWindow.h"

struct UserCharacter;

class TrustContentDetailItem : public Engine::Component {
 public:
  FIELDS(_textLevel, _textDetail, _objGrayout)
  void SetContentDetailUI(const MstEpisodeTrustContent& content, bool isOpen);

 private:
  Engine::Ptr<Engine::Label> _textLevel, _textDetail;
  Engine::Ptr<Engine::SceneObject> _objGrayout;
};

class EpisodeTrustDetailWindow : public VantorWindow {
 public:
  HAS_FIELDS
  void Init(const Table<MstEpisodeTrustContent>& contentList, const UserCharacter& userChara);

 private:
  Engine::Ptr<TrustContentDetailItem> _detailItemTemplate;
};
