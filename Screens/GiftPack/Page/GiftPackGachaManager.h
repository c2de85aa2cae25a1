// The shop's page of gacha tickets. It opens on its first group.
#pragma once
#include "Screens/GiftPack/Page/GiftPackGroupPage.h"
#include "Scripts/Const/GiftPackConst.h"

class GiftPackGachaManager : public GiftPackGroupPage {
 protected:
  GiftPackConst::MenuEnum Menu() const override { return GiftPackConst::MenuEnum::INDEX_GACHA; }
};
