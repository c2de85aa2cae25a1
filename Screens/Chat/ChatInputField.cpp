#include "Screens/Chat/ChatInputField.h"

#include "Screens/Chat/ChatStamp/FaceStamps.h"
#include "Screens/Chat/ConstChat.h"

using namespace Engine;

void ChatInputField::AddText(const std::string& input) {
  auto field = Field();
  const std::string text = field->text() + FaceStamps::ToSigns(input);
  if (field->characterLimit == 0 || LengthOf(text) <= field->characterLimit) field->Set(text);
}
void ChatInputField::Mention(const std::string& name) { AddText(ConstChat::MentionFormat(name) + " "); }
std::string ChatInputField::Message() const { return FaceStamps::FromSigns(Field()->text()); }
