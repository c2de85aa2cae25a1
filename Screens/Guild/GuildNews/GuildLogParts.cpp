/*
 * Turns the group's log into rows with a heading for each day, and fills a row as one or the
 * other.
 */
#include "Screens/Guild/GuildNews/GuildLogParts.h"

using namespace Engine;

COMPONENT(GuildLogParts)
FIELDS_IN(GuildLogParts, Component, _rootDate, _rootLog, _textDate, _textName, _textTime, _textDetail)

std::vector<GuildLogView> GuildLogView::WithHeadings(const std::vector<GuildLog>& logs) {
  std::vector<GuildLogView> entries;
  for (auto& log : logs) {
    // Compares with the entry before, so the logs must come sorted by time or a day gets several
    // headings. Two logs of one day and one of the next make five entries.
    if (entries.empty() || entries.back().Log.create_time.Date() != log.create_time.Date())
      entries.push_back({true, log});
    entries.push_back({false, log});
  }
  return entries;
}
void GuildLogParts::Init(const GuildLogView& entry) {
  const DateTime time = entry.Log.create_time;
  _rootDate->SetActive(entry.IsDate);
  _rootLog->SetActive(!entry.IsDate);
  _textDate->text = Format("{0}/{1}/{2}", time.Year(), time.Month(), time.Day());
  _textTime->text = Format("{0:HH:mm}", time);
  _textName->text = entry.Log.name;
  _textDetail->text = entry.Log.log;
}
