// Stories that are fetched by their number, and what the client tells of how they were read.
#include <set>

#include "Sample/Server/Archive.h"
#include "Sample/Server/Mail.h"
#include "Sample/Server/Rewards.h"
#include "Sample/Server/Tutorial.h"
#include "Scripts/Const/TheaterRoomConst.h"

using namespace Engine;

using namespace Sample;

namespace {
const Value& Requested(Call& call) {
  static const Value none;
  for (auto& episode : Archive::Episodes())
    if (episode["episode_id"] == call.Number("episode_id")) return episode;
  return none;
}

// Puts lines on the stage. Who speaks steps in; of more than two, the one who came first makes room. The
// still of a memory shows them already.
class Staging {
 public:
  explicit Staging(const Value& episode)
      : _isStill(episode["page_id"] == int(TheaterRoomConst::EpisodePage::Memory)) {
    _setup = Format(
        "---Setup\n[load bg name=scene src={0}]\n[load bgm name=music src=Sound/BGM/bgm_0020.ogg]\n[config "
        "nonFocusColor=BEBACCFF]\n",
        episode["bg"].ToText());
    std::set<int> cast;
    for (auto& line : episode["lines"].AsList())
      if (const int unitId = line["unit_id"].Or(0); unitId && !_isStill && cast.insert(unitId).second)
        _setup +=
            Format("[load charaPuppet name={0} src=UnitPuppet/unit_puppet_{1}/unit_puppet_{1}.template]\n",
                   NameOf(unitId), unitId);
    _places.resize(cast.size() > 1 ? 2 : 1);
    for (auto& line : episode["lines"].AsList()) Add(line);
  }
  std::string Script() const { return _setup + _main; }

 private:
  static std::string NameOf(int unitId) {
    return Content::Find("MstUnit", "unit_id", unitId)->Get("name").ToText();
  }
  void Add(const Value& line) {
    if (const int unitId = line["unit_id"].Or(0)) {
      const std::string name = NameOf(unitId);
      if (!_isStill) {
        _main += Format("[chara {0} method=set motion=wait expression_anim={1} eye_blink=true]\n", name,
                        line["face"].Or("normal"));
        if (!std::ranges::count(_places, name)) Enter(name);
      }
      _main += Format("[focus {0}]", name);
    } else {
      _main += "[focus]";
    }
    _main += line["text"].ToText() + "[w][c]\n";
  }
  void Enter(const std::string& name) {
    const size_t place = _entered++ % _places.size();
    const char* align = _places.size() == 1 ? "center" : place == 0 ? "left" : "right";
    if (!_places[place].empty())
      _main += Format("[chara {0} method=fadeOut duration=0.2][we]\n", _places[place]);
    _main += Format("[chara {0} method=fadeIn align={1} duration=0.3][we]\n", name, align);
    _places[place] = name;
  }

  bool _isStill;
  std::string _setup,
      _main = "---Main\n[bg scene method=set align=center][bgm music method=fadeIn duration=1]\n";
  std::vector<std::string> _places;
  size_t _entered = 0;
};
}  // namespace

std::string Archive::Staged(const Value& episode) { return Staging(episode).Script(); }

OPERATION(Episode, get) {
  const Value& episode = Requested(call);
  call.reply["Script"] = episode["lines"].AsList().empty()
                             ? Story(episode["story"].Or("episode_" + call.Text("episode_id")))
                             : Archive::Staged(episode);
}
OPERATION(Episode, getNovel) {
  const Value& episode = Requested(call);
  Content::List pages;
  for (auto& line : episode["lines"].AsList())
    pages.push_back(Content::Map{{"novel_id", episode["episode_id"]},
                                 {"page_id", pages.size() + 1},
                                 {"bg_path", episode["bg"]},
                                 {"title", pages.empty() ? episode["sub_title"] : Value("")},
                                 {"script", WithLineBreaks(line["text"].ToText())}});
  call.reply["novelData"] = std::move(pages);
}
OPERATION(Episode, noticeReadEnd) {
  const Value& episode = Requested(call);
  const auto gifts = Archive::GiftsOf(episode);
  if (call.Note("read_episodes", call.Number("episode_id")) && !gifts.empty()) {
    if (call.player.Get(Archive::STAGE_EPISODE) == episode["episode_id"])
      SendMail(call, "ストーリーの報酬",
               Format("{0} {1}「{2}」を読んだ\n報酬をお届けします。",
                      Content::Find("EpisodeCategory", "category", episode["category"])->Get("top_detail"),
                      episode["title"], episode["sub_title"]),
               gifts);
    else
      Grant(call, gifts);
  }
  Archive::SendTabBadges(call);
}
OPERATION(Adv, postLog) {}
