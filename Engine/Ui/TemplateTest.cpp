#include "Engine/Ui/TemplateFile.h"

using namespace Engine;

namespace {
struct TestBadge : Component {
  FIELDS(_count)
  Ptr<Label> _count;
};
struct TestCard : Component {
  struct Row {
    FIELDS(Name, Gauge)
    Ptr<Label> Name;
    Ptr<Image> Gauge;
  };
  FIELDS(_button, _caption, _own, _inline, _stars, _rows, _group, _wait, _colours, _favourite)
  Ptr<Button> _button;
  Ptr<Label> _caption;
  Ptr<TestBadge> _own, _inline;
  std::array<Ptr<Image>, 3> _stars;
  std::vector<Row> _rows;
  Ptr<CanvasGroup> _group;
  float _wait = 0;
  std::vector<Color> _colours;
  Ptr<SceneObject> _favourite;
};

Ptr<TestCard> Build(const std::string& text) {
  TemplateFile::Add("TestBadge.template", "text _count \"own\" size=40");
  TemplateFile::Add("TestCard.template", text);
  auto root = SceneObject::Create("Card", World::current->Templates());
  AutoLayout(root->Add<TestCard>());
  return root->Clone({})->Get<TestCard>();
}
}  // namespace

TEST(Templates, linesBecomeObjectsAndFieldsOfTheCopyPointAtThem) {
  World world;
  auto card = Build(R"(
define line ink=pink
  row h=30
    text _rows[+].Name "$text"
    gauge _rows[].Gauge ink=$ink grow
column size=400,300 padding=10 ._wait=2.5 ._colours=red,#00000080 ._favourite=Second  # the root
  button _button "は い" label=_caption size=200,50
  part _own at=br,-4,-6
  node _inline
    text _count "inline"
  image _stars times=3 h=10
  line First "a"
  line Second "b" ink=teal hidden
)");
  card->Get<Element>()->LayOut();
  auto place = [&](auto part) {
    const Rect all = card->Get<Element>()->OnScreen(), own = part->template Get<Element>()->OnScreen();
    return Rect{own.x - all.x, own.y - all.y, own.w, own.h};
  };
  EXPECT_EQ(place(card->_button), (Rect{100, 10, 200, 50}));
  EXPECT_EQ(place(card->_own), (Rect{356, 254, 40, 40}));
  EXPECT_EQ(card->_caption->text, "は い");
  EXPECT_EQ(card->_own->_count->text, "own");
  EXPECT_EQ(card->_inline->_count->text, "inline");
  EXPECT_TRUE(card->_stars[2]->object()->IsBelow(*card->object()));
  ASSERT_EQ(card->_rows.size(), 2u);
  EXPECT_EQ(card->_rows[1].Name->text, "b");
  EXPECT_EQ(card->_rows[1].Gauge->look.bottom, Palette::TEAL);
  EXPECT_EQ(card->_favourite, card->_rows[1].Name->object()->parent());
  EXPECT_FALSE(card->_favourite->active());
  EXPECT_EQ(card->_group->object(), card->object());
  EXPECT_EQ(card->_wait, 2.5f);
  EXPECT_EQ(card->_colours.at(1), (Color{0, 0, 0, 128}));
}

TEST(Templates, aClassWithoutOneGetsAPlainLook) {
  struct TestQuestionWindow : Component {
    FIELDS(_textMessage, _buttonCancel, _badges)
    Ptr<Label> _textMessage;
    Ptr<Button> _buttonCancel;
    std::array<Ptr<TestBadge>, 2> _badges;
  };
  World world;
  auto window = SceneObject::Create("Window", world.Templates())->Add<TestQuestionWindow>();
  AutoLayout(window);
  EXPECT_TRUE(window->_textMessage && window->_badges[1]->_count && window->Get<Canvas>());
  EXPECT_EQ(window->_buttonCancel->object()->GetInChildren<Label>(true)->text, "キャンセル");
}

TEST(Templates, faultsNameTheirLine) {
  World world;
  const std::pair<const char*, const char*> rows[] = {
      {"node\n   text", "2: children are indented by two blanks"},
      {"node\n  txt", "2: unknown kind txt"},
      {"node\n  text A blod", "2: unknown flag blod"},
      {"node\n  text colour=red", "2: unknown option colour"},
      {"node\n  text h=1 h=2", "2: h stands twice"},
      {"node ._rows[+].Name=A\n  text A", "1: _rows[+].Name belongs among the names of its object"},
      {"node\n  text \"$who\"", "2: nothing is called $who"},
      {"node\n  area _button\n  area _button", "3: no field _button is waiting for an object"},
      {"node unset=_own,_inline,_favourite\n  area _button", "1: TestCard has no object for _caption"},
      {"define a\n  a\na", "3: a holds itself"},
      {"define a b=\n  text $b\nnode\n  a b=_x",
       "4: TestCard.template:2: no field _x is waiting for an object"},
      {"define a b=\n  text $b\ndefine c\n  a b=_x\nnode\n  c",
       "6: TestCard.template:4: TestCard.template:2: no field _x is waiting for an object"},
  };
  for (auto& [text, fault] : rows) try {
      Build(text);
      ADD_FAILURE() << text;
    } catch (const LayoutError& error) {
      EXPECT_EQ(error.what(), std::string("TestCard.template:") + fault);
    }
}
