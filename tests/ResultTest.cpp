/*
 * Checks routines that wait for a value which comes later, perhaps from another thread. Translate
 * turns a number into words, and Tell and TellLater add these to a string that outlives the Asker,
 * so the tests can see what was heard even after an owner has gone. An answer given through the
 * loop arrives when the loop is run, while Give wakes those who wait at once.
 */
#include "engine/base/MainLoop.h"
#include "engine/base/Result.h"
#include "engine/base/Waits.h"

#include <gtest/gtest.h>
#include <thread>

// Routines that wait for answers from outside.
class Asker : public RoutineOwner {
public:
    explicit Asker(std::string& heard) : heard(heard) {}

    // A negative number throws, and the exception passes through the returned result to whoever
    // waits for the words.
    Result<std::string> Translate(Result<int> answer) {
        int number = co_await answer;
        if (number < 0) throw std::runtime_error("no answer");
        co_return "got " + std::to_string(number) + " ";
    }
    Routine Tell(Result<std::string> words) { heard += co_await words; }
    Routine TellLater(Waits& waits, Result<std::string> words) {
        co_await waits.Wait(this, 1);
        heard += co_await words;
    }
    // Gets what a routine of this owner has thrown or passed on, and makes it part of what was
    // heard.
    void RoutineFailed(std::exception_ptr failure) override {
        try {
            std::rethrow_exception(failure);
        } catch (const std::exception& error) {
            heard += std::string(error.what()) + " ";
        }
    }

private:
    std::string& heard;
};

class ResultTest : public testing::Test {
protected:
    MainLoop loop;
    Waits waits;
    std::string heard;
    // Holds a reference to the string above, which therefore has to be declared first.
    Asker asker{heard};
    Result<int> answer;
};

TEST_F(ResultTest, TheFirstAnswerCountsForAllWhoWait) {
    Result<std::string> words = asker.Translate(answer);
    asker.Tell(words);
    asker.Tell(words);
    // Comes to the words after they have been given, and has to get them all the same.
    asker.TellLater(waits, words);
    std::thread([answers = loop.Into(answer)] {
        answers(7);
        // Too late: the 7 has settled the result for all three.
        answers(8);
    }).join();
    EXPECT_EQ(heard, "") << "never before the loop's turn";
    loop.Run();
    EXPECT_EQ(heard, "got 7 got 7 ");
    waits.Step(1);
    waits.Step(1);
    EXPECT_EQ(heard, "got 7 got 7 got 7 ");
}

TEST_F(ResultTest, ALimitOfTimeIsOneMoreAnswer) {
    asker.Tell(asker.Translate(answer));
    // The copy in the lambda shares its state with the original, so the 0 given there wakes
    // Translate. The 7 that comes afterwards changes nothing.
    waits.Add(this, 5, [answer = answer] { answer.Give(0); });
    waits.Step(6);
    waits.Step(6);
    loop.Into(answer)(7);
    loop.Run();
    EXPECT_EQ(heard, "got 0 ");
}

TEST_F(ResultTest, AFailureReachesWhoeverWaitsOrTheLog) {
    asker.Tell(asker.Translate(answer));
    // The temporary Asker ends with this statement, and its Tell with it. The Translate belongs to
    // the other asker and goes on, so its failure finds nobody waiting and goes to the log.
    Asker(heard).Tell(asker.Translate(answer));              // gone before the answer
    testing::internal::CaptureStderr();
    answer.Give(-1);
    EXPECT_EQ(heard, "no answer ");
    EXPECT_TRUE(testing::internal::GetCapturedStderr().ends_with(" error: a script failed: no answer\n"));
}

TEST_F(ResultTest, NobodyWakesAnOwnerThatHasGone) {
    auto gone = std::make_unique<Asker>(heard);
    Result<std::string> words = gone->Translate(answer);
    // The translation belongs to the owner that goes. It will never be finished, so the second
    // listener, whose own owner is still there, hears nothing either.
    gone->Tell(words);
    asker.Tell(words);
    gone.reset();
    answer.Give(7);
    EXPECT_EQ(heard, "");
}
