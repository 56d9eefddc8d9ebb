/*
 * Maps Question to its JSON keys and, after each reading, forces OPTION_COUNT options and an
 * answer that is one of them or NO_OPTION.
 */
#include "protocol/Question.h"

FIELDS(Question, difficulty, id, img_url, options, text, type, answer, category)

void Question::Check()
{
    options.resize(OPTION_COUNT);
    answer = CheckOption(answer);
}
