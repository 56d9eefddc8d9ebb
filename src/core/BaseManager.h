#pragma once
#include <QObject>
#include <mutex>

// A service that exists once for the whole process. Instance() makes it at its first use and gives null once the program ends.
// It outlives every scene.
template <class T>
class BaseManager
{
public:
    static T* Instance()
    {
        if (sIsQuitting)
            return nullptr;
        const std::lock_guard lock(sLock);
        if (!sInstance) {
            sInstance = new T;
            if constexpr (std::is_base_of_v<QObject, T>)
                sInstance->setObjectName(QString::fromLatin1(T::staticMetaObject.className()));
        }
        return sInstance;
    }

    // Called as the program ends. A test passes false after each case: the next Instance() makes a new one.
    static void Destroy(bool isQuitting = true)
    {
        delete std::exchange(sInstance, nullptr);
        sIsQuitting = isQuitting;
    }

protected:
    BaseManager() = default;

private:
    inline static T* sInstance = nullptr;
    inline static std::recursive_mutex sLock;
    inline static bool sIsQuitting = false;
};
