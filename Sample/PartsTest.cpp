// The icons of the game with the sample world's data.
#include "Sample/EnterWorld.h"
#include "Sample/TestWorld.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/Icon/GiftIcon.h"
#include "Scripts/Common/Icon/ItemIcon.h"
#include "Scripts/Common/Icon/UnitListIcon.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstArtifact.h"
#include "Scripts/Common/MasterData/MstEquipment.h"
#include "Scripts/Common/MasterData/MstHotel.h"
#include "Scripts/Common/MasterData/MstItem.h"
#include "Scripts/Common/MasterData/MstUnit.h"
#include "Scripts/Common/UI/TextTagObjectGenerator.h"
#include "Scripts/Common/Window/ShowRewards.h"
#include "Scripts/Common/Window/WindowManager.h"
#include "Scripts/Common/Window/WindowName.h"

using namespace Engine;
using GiftType = GiftData::GiftType;

namespace {
struct Parts : TestWorld {
  Ptr<SceneObject> root;
  Parts() {
    auto enter = EnterSampleWorld();
    for (int i = 0; i < 3000 && !enter.done(); ++i) world.Step(1 / 60.f);
    EXPECT_TRUE(enter.done());
    root = SceneObject::Create("Root");
    root->Add<Element>();
    root->Add<Canvas>();
  }
  static std::string Shown(Ptr<SceneObject> under) {  // all texts and marks that can be seen
    std::string all;
    for (auto& graphic : under->GetAll<Graphic>()) {
      if (!graphic->running() || graphic->color.a == 0) continue;
      auto label = graphic.As<Label>();
      auto image = graphic.As<Image>();
      all += graphic->object()->name +
             (label   ? "=" + label->text
              : image ? ":" + image->sprite.address()
                      : "") +
             " ";
    }
    return all;
  }
};
}  // namespace

// An icon in a recycling list shows what a new one shows, whatever it showed before.
TEST_F(Parts, ReusedIconsKeepNothing) {
  auto& master = MasterData::Inst();
  auto* crystal =
      master.MASTER_ITEM_LIST.Find(&MstItem::type, int(AppConstData::Item::ItemType::RANK_UP_ITEM));
  std::vector<GiftData> gifts{
      {GiftType::ITEM, master.MASTER_ITEM_LIST[0].item_id, 123456, 0, 0, false, true},
      {GiftType::DREAM_TOUR_ENERGY, 0, 500},
      {GiftType::UNIT, master.MASTER_UNIT_LIST[0].unit_id, 1, 99, 0},
      {GiftType::VIP_POINT, 0, 1},
      {GiftType::EQUIP, master.MASTER_EQUIPMENT_LIST[0].equipment_id, 1, 3, 2},
      {GiftType::ACHIEVEMENT_POINT, 0, 1},
      {GiftType::ITEM, master.MASTER_ITEM_LIST[1].item_id, 1},
      {GiftType::ARTIFACT, master.MASTER_ARTIFACT_LIST[0].artifact_id, 1},
      {GiftType::MUSIC, 1, 1},
      {GiftType::MEDAL, 1, 1},
  };
  if (crystal) gifts.insert(gifts.begin(), GiftData(GiftType::ITEM, crystal->item_id, 2));
  auto rest = [&] {
    for (int i = 0; i < 20; ++i) world.Step(1 / 60.f);
  };
  auto used = GiftIcon::Create(root);
  for (int round = 0; round < 2; ++round)
    for (auto& gift : gifts) {
      used->Init(gift, .8f);
      if (round == 0) used->SetSelectIndicatorActive(true), used->ShowGrayoutView(true);
      if (round == 0) continue;
      auto fresh = GiftIcon::Create(root);
      fresh->Init(gift, .8f);
      rest();
      EXPECT_EQ(Shown(used->object()), Shown(fresh->object())) << int(gift.Type);
      fresh->object()->Destroy();
    }
}
TEST_F(Parts, TheNewestPictureWins) {
  auto icon = ItemIcon::Create(root, 1);
  auto& items = MasterData::Inst().MASTER_ITEM_LIST;
  for (size_t i = 0; i < 5; ++i) icon->Init(items[i].item_id, 0);
  for (int i = 0; i < 20; ++i) world.Step(1 / 60.f);
  auto last = ItemIcon::Create(root, 1);
  last->Init(items[4].item_id, 0);
  for (int i = 0; i < 20; ++i) world.Step(1 / 60.f);
  ASSERT_TRUE(icon->ImageIcon()->sprite);
  EXPECT_EQ(icon->ImageIcon()->sprite.address(), last->ImageIcon()->sprite.address());
}
TEST_F(Parts, AmountsOfItems) {
  auto icon = ItemIcon::Create(root, 1);
  int id = MasterData::Inst().MASTER_ITEM_LIST[0].item_id;
  auto text = [&] { return icon->object()->Find("TextAmount")->Get<Label>()->text; };
  struct {
    int64_t amount;
    bool containOne;
    const char* text;
  } cases[] = {{0, true, ""}, {1, false, ""}, {1, true, "1"}, {2, false, "2"}, {123456, false, "12.3万"}};
  for (auto& c : cases) {
    icon->Init(id, c.amount, {}, false, c.containOne);
    EXPECT_EQ(text(), c.text);
  }
  icon->SetTextNeedAmount(3, 5, "ff0000");
  EXPECT_EQ(text(), "<color=#ff0000>3</color>/5");
  icon->SetTextNeedAmount(5, 5, "ff0000");
  EXPECT_EQ(text(), "5/5");
}
TEST_F(Parts, IdolsByRank) {
  auto icon = UnitListIcon::Create(root, 1);
  int id = MasterData::Inst().MASTER_UNIT_LIST[0].unit_id;
  auto stars = [&] {
    int n = 0;
    for (int i = 0; i < 5; ++i) n += icon->object()->Find("Star" + std::to_string(i))->active();
    return n;
  };
  icon->Set(id, 14, 240);
  EXPECT_EQ(stars(), 3);
  icon->Set(id, 10, 1);
  EXPECT_EQ(stars(), 0);
  EXPECT_TRUE(icon->object()->Find("RankPlus")->active());
  icon->SetBlank();  // while her picture still loads
  for (int i = 0; i < 20; ++i) world.Step(1 / 60.f);
  EXPECT_TRUE(icon->IsEmpty());
  EXPECT_EQ(icon->UnitId(), 0);
}

// What was received, then what waits in the mail box, then the caller goes on.
TEST_F(Parts, RewardDialogsFollowEachOther) {
  std::vector<GiftData> none, some{{GiftType::ITEM, 1010001, 50}};
  struct {
    std::vector<GiftData> added, sent;
    const char* told;
  } cases[] = {{none, none, "end "},
               {none, some, "mail end "},
               {some, none, "received end "},
               {some, some, "received mail end "}};
  auto windows = Common::Inst()->WindowManager;
  for (auto& c : cases) {
    std::string told;
    ShowRewards({.added = c.added, .sent = c.sent}).Then([&] { told += "end "; });
    for (int i = 0; i < 200; ++i, world.Step(1 / 60.f)) {
      auto top = windows->GetTopWindow(LayerName::MAIN).As<VantorWindow>();
      if (!top || !top->IsOpened() || top->IsCloseCalled()) continue;
      told += top->Name() == WindowName::REWARD_SEND_MAIL_BOX_WINDOW ? "mail " : "received ";
      top->Close();
    }
    EXPECT_EQ(told, c.told);
    EXPECT_EQ(windows->GetOpenWindowCount(), 0);
  }
}

TEST_F(Parts, TaggedTextKeepsItsCellsWholeAndItsPicturesPlaced) {
  root->Add<Flow>()->direction = Direction::COLUMN;
  root->Add<TextTagObjectGenerator>()->Init(
      "help",
      "one\r\ntwo\n<hr>\nthree\n<image src=\"a.png\" h=inf align=\"right\">\n<image src=b.png h=100/>\n"
      "<table border=1 align=\"left\" width=300><tr><td>1,000 left</td><td "
      "align=\"right\">5%</td></tr></table>",
      root, {{"a.png", Picture(40, 20)}});
  Steps(30);
  Interface::LayOut();
  std::vector<std::string> texts;
  for (auto& label : root->GetAll<Label>()) texts.push_back(label->text);
  EXPECT_EQ(texts, (std::vector<std::string>{"one\ntwo", "three", "1,000 left", "5%"}));

  std::vector<Ptr<Image>> pictures;
  for (auto& image : root->GetAll<Image>())
    if (image->sprite) pictures.push_back(image);
  ASSERT_EQ(pictures.size(), 2u);
  EXPECT_EQ(pictures[0]->Get<Element>()->RectSize().y, 20);
  EXPECT_EQ(pictures[0]->object()->parent()->Get<Flow>()->along, Place::END);
  EXPECT_EQ(pictures[1]->Get<Element>()->RectSize().y, 200);
}

TEST_F(Parts, TaggedTextEndsEachFontAndAlignmentWhereItSays) {
  root->Add<Flow>()->direction = Direction::COLUMN;
  root->Add<TextTagObjectGenerator>()->Init("help",
                                            "one\n<p align=\"center\">two\nthree</p>\nfour\n"
                                            "<font size=\"36\">a<font color=\"#FF0000\">b</font>c</font>d\n"
                                            "<font size=5>e</font></font>",
                                            root);
  std::vector<std::pair<std::string, Align>> lines;
  for (auto& label : root->GetAll<Label>()) lines.emplace_back(WithoutTags(label->text), label->align);
  EXPECT_EQ(lines, (std::vector<std::pair<std::string, Align>>{
                       {"one", Align::LEFT}, {"two\nthree", Align::CENTRE}, {"four\nabcd\ne", Align::LEFT}}));

  const TextLayout last(root->GetAll<Label>().back()->text, {}, 0);
  std::map<char32_t, std::pair<float, bool>> looks;  // size, and whether it has a colour
  for (auto& c : last.characters) looks[c.code] = {c.size, c.coloured};
  EXPECT_EQ(looks['b'], std::pair(36.f, true));
  EXPECT_EQ(looks['c'], std::pair(36.f, false));
  EXPECT_EQ(looks['d'], std::pair(TextStyle().size, false));
  EXPECT_GT(looks['e'].first, TextStyle().size);
}
