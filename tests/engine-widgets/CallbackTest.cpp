// Tests everything that a callback may do to the node that calls it, for all callbacks. Run with the
// sanitizers, this proves that a panel may close, move or rebuild itself from anywhere.

#include "engine/action/Action.h"
#include "engine/skeleton/Skeleton.h"
#include "engine/widget/Menu.h"
#include "engine/widget/Slider.h"
#include "engine/widget/TableView.h"
#include "engine/widget/TextField.h"
#include "tests/engine-widgets/TouchFixture.h"

using namespace engine;

namespace {

constexpr Vec2 spot{50, 50};
constexpr Size view{100, 100};

using Call = std::function<void(Node& sender)>;
using Trigger = std::function<void()>;

void tapSpot() {
    TouchDispatcher::began(0, spot);
    TouchDispatcher::moved(0, spot + Vec2{1, 0});
    TouchDispatcher::ended(0, spot);
}

void dragSpot() {
    TouchDispatcher::began(0, spot);
    for (float distance = 20; distance < 80; distance += 20) {
        TouchDispatcher::moved(0, spot + Vec2{0, distance});
        Stage::frame(1.f / 60);
    }
    TouchDispatcher::ended(0, spot + Vec2{0, 80});
    for (int i = 0; i < 200; ++i) Stage::frame(1.f / 60);
}

// A table with one column that can trigger each of its callbacks.
class CallingTable : public Node, public TableViewDataSource, public TableViewDelegate {
public:
    enum Callback { count, size, cell, highlight, unhighlight, touched, recycle, scroll, finish, button };

    bool init(Callback from, Call function) {
        chosen = from;
        call = std::move(function);
        table = TableView::create(this, view);
        table->setTableDelegate(this);
        addChild(table);
        return true;
    }
    std::ptrdiff_t numberOfCellsInTableView(TableView* sender) override {
        return callIfChosen(count, *sender), 9;
    }
    Size cellSizeForTable(TableView* sender) override { return callIfChosen(size, *sender), Size{100, 60}; }
    TableViewCell* tableCellAtIndex(TableView* sender, std::ptrdiff_t) override {
        TableViewCell* filled = sender->freeCell();
        if (!filled) filled = TableViewCell::create();
        filled->removeAllChildren();
        Node* inside = Node::create();
        inside->setSize({100, 60});
        TouchListener listener;
        listener.swallows = false;
        listener.began = [inside](Touch* touch, Event*) { return inside->covers(touch->location()); };
        listener.ended = [this](Touch*, Event* event) { callIfChosen(button, *event->currentTarget); };
        inside->addTouchListener(listener);
        filled->addChild(inside);
        callIfChosen(cell, *filled);
        return filled;
    }
    void tableCellHighlight(TableView*, TableViewCell* sender) override { callIfChosen(highlight, *sender); }
    void tableCellUnhighlight(TableView*, TableViewCell* sender) override {
        callIfChosen(unhighlight, *sender);
    }
    void tableCellTouched(TableView*, TableViewCell* sender) override { callIfChosen(touched, *sender); }
    void tableCellWillRecycle(TableView*, TableViewCell* sender) override { callIfChosen(recycle, *sender); }
    void scrollViewDidScroll(ScrollView* sender) override { callIfChosen(scroll, *sender); }
    void scrollViewDidScrollFinished(ScrollView* sender) override { callIfChosen(finish, *sender); }

private:
    void callIfChosen(Callback from, Node& sender) {
        if (from == chosen) call(sender);
    }
    Callback chosen = count;
    Call call;
    TableView* table = nullptr;
};

struct Source {
    const char* name;
    std::function<Trigger(Node& panel, const Call& call)> build;
    bool removedByCleanup = false;  // whether a clean-up of the node removes the callback
};

Source touchSource(const char* name, std::function<void(Touch*, Event*)> TouchListener::* handler,
                   const Trigger& trigger = tapSpot) {
    return {name,
            [=](Node& panel, const Call& call) {
                Node* node = Node::create();
                TouchListener listener;
                listener.began = [](Touch*, Event*) { return true; };
                listener.*handler = [call](Touch*, Event* event) { call(*event->currentTarget); };
                node->addTouchListener(listener);
                panel.addChild(node);
                return trigger;
            },
            true};
}

Source tableSource(const char* name, CallingTable::Callback place, const Trigger& trigger) {
    return {name,
            [=](Node& panel, const Call& call) {
                panel.addChild(make<CallingTable>(place, call));
                return trigger;
            },
            place == CallingTable::button};
}

Source textSource(const char* name, TextField::Event wanted) {
    return {name, [=](Node& panel, const Call& call) {
                TextField* field = TextField::create("name", "sans", 20);
                field->setSize(view);
                field->setPosition(spot);
                field->setCallback([=](TextField* sender, TextField::Event event) {
                    if (event == wanted) call(*sender);
                });
                panel.addChild(field);
                return [] {
                    tapSpot();
                    if (TextField* open = TextField::focused()) open->type("a");
                    if (TextField* open = TextField::focused()) open->deleteBackward();
                    if (TextField* open = TextField::focused()) open->closeKeyboard();
                };
            }};
}

const std::vector<Source> sources = {
    {"touch began",
     [](Node& panel, const Call& call) {
         TouchListener listener;
         listener.began = [call](Touch*, Event* event) { return call(*event->currentTarget), true; };
         panel.addTouchListener(listener);
         return tapSpot;
     },
     true},
    touchSource("touch moved", &TouchListener::moved),
    touchSource("touch ended", &TouchListener::ended),
    touchSource("touch cancelled", &TouchListener::cancelled,
                [] {
                    TouchDispatcher::began(0, spot);
                    TouchDispatcher::cancelAll();
                }),
    {"back key",
     [](Node& panel, const Call& call) {
         panel.addBackKeyListener([&panel, call](EventKeyboard::KeyCode) { call(panel); });
         return TouchDispatcher::backKeyReleased;
     },
     true},
    {"menu item",
     [](Node& panel, const Call& call) {
         Node* picture = Node::create();
         picture->setSize(view);
         Menu* menu = Menu::create({ImageItem::create(picture, nullptr, nullptr, [call](MenuItem* item) {
             item->setCallback([call](MenuItem* again) { call(*again); });
             call(*item);
         })});
         menu->setPosition(spot);
         panel.addChild(menu);
         return tapSpot;
     }},
    {"slider",
     [](Node& panel, const Call& call) {
         Slider* slider = Slider::create("", "", "");
         slider->setSize(view);
         slider->setPosition(spot);
         slider->setCallback([call](Slider* sender) {
             sender->setCallback([call](Slider* again) { call(*again); });
             call(*sender);
         });
         panel.addChild(slider);
         return tapSpot;
     }},
    textSource("keyboard opened", TextField::Event::attached),
    textSource("text typed", TextField::Event::inserted),
    textSource("text deleted", TextField::Event::deleted),
    textSource("keyboard closed", TextField::Event::detached),
    tableSource("list button", CallingTable::button, tapSpot),
    tableSource("table cell highlighted", CallingTable::highlight, tapSpot),
    tableSource("table cell released", CallingTable::unhighlight, tapSpot),
    tableSource("table cell touched", CallingTable::touched, tapSpot),
    tableSource("table cell recycled", CallingTable::recycle, dragSpot),
    tableSource("table cell filled", CallingTable::cell, dragSpot),
    tableSource("table scrolled", CallingTable::scroll, dragSpot),
    tableSource("table at rest", CallingTable::finish, dragSpot),
    {"skeleton end",
     [](Node& panel, const Call& call) {
         Skeleton* figure = Skeleton::create("no such figure.skel");
         figure->setFinishedCallback([call](Skeleton* sender) {
             sender->setFinishedCallback([call](Skeleton* again) { call(*again); });
             call(*sender);
         });
         panel.addChild(figure);
         return [weak = WeakPtr<Skeleton>(figure)] {
             if (weak) weak->play("1", false);
             for (int i = 0; i < 40; ++i) Stage::frame(1.f / 60);
         };
     }},
};

enum class After { silent, calls, either };

struct Operation {
    const char* name;
    std::function<void(Node& panel, Node& sender)> act;
    After after;          // whether the next touch, scroll or animation still calls the callback
    bool cleans = false;  // whether it cleans up the panel
};

void rebuild(Node& node) {
    node.stopAllActions();
    node.unscheduleAll();
    node.run(forever(sequence(delay(0), moveBy(0.1f, {0, 0}))));
    node.schedule("again", [&node](float) { node.unschedule("again"); });
    node.pause();
    node.resume();
}

const std::vector<Operation> operations = {
    {"nothing", [](Node&, Node&) {}, After::calls},
    {"removes the sender", [](Node&, Node& sender) { sender.removeFromParent(); }, After::either},
    {"removes the sender's parent",
     [](Node&, Node& sender) {
         if (sender.parent()) sender.parent()->removeFromParent();
     },
     After::either},
    {"closes the panel, twice",
     [](Node& panel, Node&) {
         panel.removeFromParent();
         panel.removeFromParent();
     },
     After::silent},
    {"empties the panel", [](Node& panel, Node&) { panel.removeAllChildren(); }, After::either},
    {"puts the panel back",
     [](Node& panel, Node&) {
         panel.removeFromParentAndCleanup(false);
         Stage::runningScene()->addChild(&panel);
     },
     After::calls},
    {"puts the cleaned panel back",
     [](Node& panel, Node&) {
         panel.removeFromParent();
         Stage::runningScene()->addChild(&panel);
     },
     After::calls, true},
    {"moves the panel elsewhere",
     [](Node& panel, Node&) {
         Node* other = Node::create();
         Stage::runningScene()->addChild(other);
         other->addChild(&panel);
     },
     After::calls},
    {"stops and starts everything",
     [](Node& panel, Node& sender) {
         rebuild(panel);
         rebuild(sender);
     },
     After::either},
    {"ends all listeners",
     [](Node& panel, Node& sender) {
         panel.removeTouchListeners();
         sender.removeTouchListeners();
     },
     After::either},
    {"changes the scene", [](Node&, Node&) { Stage::runScene(Scene::create()); }, After::silent},
    {"touches and cancels",
     [](Node&, Node&) {
         TouchDispatcher::began(5, spot);
         TouchDispatcher::cancelAll();
         tapSpot();
     },
     After::calls},
    {"goes to the background and back",
     [](Node&, Node&) {
         Stage::setPaused(true);
         Stage::setPaused(false);
     },
     After::calls},
};

class CallbackTest : public TouchFixture {};

TEST_F(CallbackTest, AnythingMayHappenInAnyCallback) {
    for (const Source& source : sources)
        for (const Operation& operation : operations) {
            SCOPED_TRACE(std::string(source.name) + " " + operation.name);
            Stage::reset();
            Stage::runScene(Scene::create());
            Node* panel = place(scene(), {}, {640, 1136});
            int calls = 0;
            const Trigger trigger = source.build(*panel, [&calls, &operation, panel](Node& sender) {
                if (++calls > 1) return;
                operation.act(*panel, sender);
                // Removed nodes still exist until the end of the frame.
                sender.setName(panel->name() + sender.name() + "used");
                panel->setPosition(panel->position());
            });
            pass(0.05f);
            trigger();
            pass(0.05f);
            EXPECT_GE(calls, 1);

            calls = 1;
            trigger();
            pass(0.05f);
            const bool silent =
                operation.after == After::silent || (operation.cleans && source.removedByCleanup);
            if (silent) {
                EXPECT_EQ(calls, 1);
            } else if (operation.after == After::calls) {
                EXPECT_GT(calls, 1);
            }
        }
}

}  // namespace
