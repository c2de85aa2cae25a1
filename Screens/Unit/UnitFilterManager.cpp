/*
 * Builds the filter panel and ties its buttons to the filter that the cache keeps under a key. A
 * click calls a setter of that filter, the filter raises its event, and the event brings the panel
 * back to move its markers. The position of a button in its group is the number of the enum value
 * it selects, with 0 for ALL. SetFilter comes first, as it resets the shared filter; locking a
 * label and listeners of other owners come after it.
 */
#include "Screens/Unit/UnitFilterManager.h"

#include "Engine/Ui/Make.h"
#include "Scripts/AssetCatalog/PreloadedAssetCache.h"
#include "Scripts/Common/Common.h"

using namespace Engine;

FIELDS_IN(UnitFilterManager, Component, _btns_filter_camp, _btns_filter_unitType, _btns_filter_job,
          _buttonSideExpand, _rootObjExpandGroup, _arrow, _widthExpand, _sizeInit)

static constexpr float BUTTON = 72, GAP = 10;

// Makes a round button with its marker and either a caption or an empty icon. OnCreate and
// UpdateSelectMarkers look up the children by the names "Icon" and "Selected", so these must stay
// the same. The text may be empty but not null, since its first character is read.
Ptr<Button> UnitFilterManager::AddChoice(Ptr<SceneObject> column, std::string name, const char* text) {
  auto box = Make::Box(
      std::move(name), column,
      {.top = {255, 255, 255}, .bottom = {246, 241, 250}, .radius = BUTTON / 2, .shadow = 5, .drop = 2},
      {BUTTON, BUTTON});
  auto mark = Make::Box("Selected", box->object(),
                        {.top = Palette::PINK_SOFT,
                         .bottom = {255, 214, 232},
                         .radius = BUTTON / 2 + 3,
                         .border = 5,
                         .line = Palette::PINK});
  // The ring reaches 3 beyond the button on each side, and its radius is 3 larger to match: 39
  // around 36.
  mark->element()->Fill(-3, -3, -3, -3);
  mark->raycastTarget = false;
  if (*text) {
    auto label =
        Make::Text("Text", box->object(), text,
                   {.size = 22, .weight = Weight::EXTRA, .color = Palette::DEEP, .align = Align::CENTRE});
    label->element()->Fill();
    label->raycastTarget = false;
  } else {
    auto icon = Make::Box("Icon", box->object(), BoxStyle::Flat({}));
    icon->element()->Fill(9, 9, 9, 9);
    icon->preserveAspect = true;
    icon->raycastTarget = false;
  }
  return box->object()->Add<Button>();
}

Ptr<UnitFilterManager> UnitFilterManager::Build(Ptr<SceneObject> parent) {
  auto panel = Make::Box("UnitFilter", parent, Make::ChipLook(255), {104, 0});
  panel->look.radius = 30;
  auto filter = panel->object()->Add<UnitFilterManager>();
  auto column = [&](const char* name, Ptr<SceneObject> on, float x) {
    auto line = Make::Line(name, on, Direction::COLUMN, GAP, {0, 16, 0, 0});
    line->Get<Element>()->SetAnchors(0, 0, 0, 1);
    line->Get<Element>()->pivot = {0, .5f};
    line->Get<Element>()->size = {BUTTON, 0};
    line->Get<Element>()->position = {x, 0};
    return line->object();
  };
  // The columns stand at 16, 112 and 208, each 72 wide with 24 between them. Closed, the panel
  // needs 16 + 72 + 16 = 104; widened, 208 + 72 + 16 = 296. These are _sizeInit and _widthExpand,
  // so a change of the columns must change them as well.
  auto camps = column("Camps", panel->object(), 16);
  filter->_btns_filter_camp.push_back(AddChoice(camps, "CampAll", "ALL"));
  // Starts at 1 because ALL already has place 0; the order of adding decides what a button
  // selects.
  for (int i = 1; i <= CAMP_TYPE_COUNT; ++i)
    filter->_btns_filter_camp.push_back(AddChoice(camps, "Camp" + std::to_string(i)));
  auto more = Make::Node("ExpandGroup", panel->object());
  more->Fill();
  filter->_rootObjExpandGroup = more->object();
  auto jobs = column("Jobs", more->object(), 112), types = column("UnitTypes", more->object(), 208);
  filter->_btns_filter_job.push_back(AddChoice(jobs, "JobAll", "ALL"));
  for (int i = 1; i <= JOB_TYPE_COUNT; ++i)
    filter->_btns_filter_job.push_back(AddChoice(jobs, "Job" + std::to_string(i)));
  filter->_btns_filter_unitType.push_back(AddChoice(types, "UnitTypeAll", "ALL"));
  for (int i = 1; i <= UNIT_TYPE_COUNT; ++i)
    filter->_btns_filter_unitType.push_back(AddChoice(types, "UnitType" + std::to_string(i)));
  // Matches _isExpand, which begins as false.
  more->object()->SetActive(false);

  auto widen = Make::Box("SideExpand", panel->object(), Make::FaceOf(Make::Face::PINK, 28), {56, 56});
  widen->element()->SetAnchors(.5f, 0, .5f, 0);
  widen->element()->position = {0, 40};
  filter->_buttonSideExpand = widen->object()->Add<Button>();
  filter->_arrow = Make::Icon("Arrow", widen->object(), "chevron_right", 44, Palette::WHITE);
  filter->_arrow->align = Align::CENTRE;
  filter->_arrow->element()->Fill();
  return filter;
}

void UnitFilterManager::OnCreate() {
  _buttonSideExpand->OnlyOnClick(this, [this] { ChangeExpandStateSide(); });
  // Without Common there is no asset cache: the panel can still be widened, but its icons stay
  // empty.
  if (!Common::HasInstance()) return;
  auto& cache = *Common::Inst()->AssetCache;
  auto draw = [](Buttons& buttons, auto sprite) {
    // Skips the first button, which carries text and has no "Icon" child.
    for (size_t i = 1; i < buttons.size(); ++i)
      buttons[i]->object()->Find("Icon")->Get<Image>()->sprite = sprite(int(i));
  };
  draw(_btns_filter_camp, [&](int i) { return cache.Camp.GetSpriteCircle(i); });
  draw(_btns_filter_unitType, [&](int i) { return cache.EquipType.GetSprite(i); });
  draw(_btns_filter_job, [&](int i) { return cache.Job.GetSprite(i); });
}

void UnitFilterManager::SetFilter(std::string keyName) {
  _filterKeyName = std::move(keyName);
  // If the key is already in use, this clears its selection and its listeners. A list that shares
  // the key has to subscribe after this call.
  auto filter = GlobalUnitFilterCache::Inst().CreateFilter(_filterKeyName);
  auto bind = [&](Buttons& choices, auto set) {
    for (size_t i = 0; i < choices.size(); ++i)
      choices[i]->OnlyOnClick(this, [filter, set, i] { set(*filter, int(i)); });
  };
  bind(_btns_filter_camp, [](UnitFilter& f, int i) { f.SetCampFilter(UnitFilter::Camp(i)); });
  bind(_btns_filter_unitType, [](UnitFilter& f, int i) { f.SetUnitTypeFilter(UnitFilter::Type(i)); });
  bind(_btns_filter_job, [](UnitFilter& f, int i) { f.SetJobFilter(UnitFilter::Job(i)); });
  // Runs on changes only. For the first display, the caller has to call UpdateSelectMarkers.
  filter->Subscribe(this, [this] { UpdateSelectMarkers(_filterKeyName); });
}
void UnitFilterManager::UpdateSelectMarkers(const std::string& keyName) {
  auto filter = GlobalUnitFilterCache::Inst().GetFilter(keyName, false);
  if (!filter) return;
  auto show = [](Buttons& choices, int selected) {
    for (size_t i = 0; i < choices.size(); ++i)
      choices[i]->object()->Find("Selected")->SetActive(int(i) == selected);
  };
  show(_btns_filter_camp, int(filter->CurrentFilterCamp));
  show(_btns_filter_unitType, int(filter->CurrentFilterUnitType));
  show(_btns_filter_job, int(filter->CurrentFilterJob));
}
// Sets the label without an event, so the markers are updated by hand and lists are not told. ALL
// is turned away, which means that a lock can't be lifted here.
void UnitFilterManager::LockCampFilter(const std::string& keyName, UnitFilter::Camp lockedCamp) {
  auto filter = GlobalUnitFilterCache::Inst().GetFilter(keyName, false);
  if (lockedCamp == UnitFilter::Camp::ALL || !filter) return;
  filter->LockCampFilter(lockedCamp);
  for (size_t i = 0; i < _btns_filter_camp.size(); ++i)
    _btns_filter_camp[i]->interactable = int(i) == int(lockedCamp);
  UpdateSelectMarkers(keyName);
}
void UnitFilterManager::SetActiveCampFilter(UnitFilter::Camp camp, bool active) {
  // The ALL button can't be hidden, and numbers without a button are ignored.
  if (const auto i = size_t(camp); i > 0 && i < _btns_filter_camp.size())
    _btns_filter_camp[i]->object()->SetActive(active);
}

void UnitFilterManager::ChangeExpandStateSide() {
  _isExpand = !_isExpand;
  auto root = Get<Element>();
  // A second tap during the animation must stop the first one, or both would set the width. The
  // new one starts from the current width: at 200 it goes from 200 back to 104.
  _widen.Kill();
  _widen = Animate(this, root->size.x, _isExpand ? _widthExpand : _sizeInit, .15f,
                   [root](float w) { root->size.x = w; });
  _widen.SetEase(Ease::OUT_QUINT);
  _arrow->element()->scale.x = _isExpand ? -1 : 1;
  _rootObjExpandGroup->SetActive(_isExpand);
}
