/*
 * Turns the stored option text of a message into numbers.
 */
#include "Scripts/Common/UserData/UserTalk.h"

#include "Scripts/Common/NumberList.h"

std::vector<int> UserTalkMessage::selectedOption() const { return NumbersOf(selected_option_csv); }
