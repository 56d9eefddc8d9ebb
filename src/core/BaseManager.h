#pragma once
#include <QObject>
#include <mutex>

// A service that exists once for the whole process. It is made at its first use, outlives every scene and is
// no longer handed out once it has been destroyed, which happens when the program ends.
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

    // The end of the program, or of a test, which then begins with a new one.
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
