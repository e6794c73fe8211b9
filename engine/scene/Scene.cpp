#include "engine/scene/Scene.h"

#include "engine/app/Stage.h"
#include "engine/physics/PhysicsWorld.h"

namespace engine {

Scene::Scene() {
    Node::setSize(Stage::windowSize());
}

Scene::~Scene() = default;

Scene* Scene::create() {
    return make<Scene>();
}

Scene* Scene::createWithPhysics() {
    Scene* scene = create();
    scene->world = std::make_unique<PhysicsWorld>();
    return scene;
}

void Scene::start() {
    enterScene();
    finishEntering();
}

void Scene::stop() {
    leaveScene();
    endAll();
}

}  // namespace engine
