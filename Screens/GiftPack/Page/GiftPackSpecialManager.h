// The shop's page that presents one pack, with an idol in it, on a picture of its own.
#pragma once
#include "Screens/GiftPack/GiftPackPage.h"

class MstGiftPack;

class GiftPackSpecialManager : public GiftPackPage {
 public:
  HAS_FIELDS
  void Init() override;

 private:
  void ShowIdol(const MstGiftPack& pack);
  Engine::Task<> LoadBg(int imageId);

  Engine::Ptr<Engine::Image> imgBg, _imageUnit;
  Engine::Ptr<Engine::Label> _textName, _textDescription;
  Engine::Ptr<Engine::Button> btnReceive, btnUnitInfo;
};
