/*
 * Keeps one table of named functions for each `Kind`, so `Messages` and `Events` never mix.
 * Constants fill it while the program starts.
 */
#pragma once
#include <functional>
#include <map>
#include <string>
#include <vector>

namespace server {
// Functions found by name. A file adds its own by defining a constant of a derived type, such as `Messages`.
template <class Kind, class Signature>
class Registry
{
public:
    using Function = std::function<Signature>;
    using Entry = std::pair<const std::string, Function>;

    Registry(std::initializer_list<Entry> entries) { All().insert(entries); }
    explicit Registry(const std::vector<Entry>& entries) { All().insert(entries.begin(), entries.end()); }

    // Returns the first entry if several share the name, and null if there is none.
    static const Function* Find(const std::string& name)
    {
        const auto found = All().find(name);
        return found != All().end() ? &found->second : nullptr;
    }
    template <class... Arguments>
    static void CallAll(const std::string& name, Arguments&&... arguments)
    {
        // The arguments aren't forwarded, since one function could move them away from the next.
        const auto [first, last] = All().equal_range(name);
        for (auto entry = first; entry != last; ++entry)
            entry->second(arguments...);
    }

private:
    // Created on first use, because constants in different files are initialized in no fixed
    // order.
    static std::multimap<std::string, Function>& All()
    {
        static std::multimap<std::string, Function> all;
        return all;
    }
};
}
