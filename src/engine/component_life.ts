import type { Component } from './component';
import { director } from './director';
import { reportError } from './emitter';

/** Calls all `onLoad`, then all `onEnable`. Skips components that a handler has switched off in the meantime. */
export function activate(components: Component[]): void {
  for (const c of components) {
    if (c.loaded || !c.isValid || !c.node.activeInHierarchy) continue;
    c.loaded = true;
    call(c, 'onLoad');
  }
  for (const c of components) {
    if (c.live || !c.isValid || !c.enabled || !c.node.activeInHierarchy) continue;
    c.live = true;
    director.addComponent(c);
    call(c, 'onEnable');
  }
}

/** Stops the updates and timers of the component immediately, and calls `onDisable`. */
export function disable(component: Component): void {
  if (!component.live) return;
  component.live = false;
  director.removeComponent(component);
  call(component, 'onDisable');
}

/** Called at the end of the frame. */
export function destroyComponent(component: Component): void {
  component.unscheduleAllCallbacks();
  if (component.loaded) call(component, 'onDestroy');
}

function call(component: Component, handler: 'onLoad' | 'onEnable' | 'onDisable' | 'onDestroy'): void {
  try {
    component[handler]?.();
  } catch (error) {
    reportError(`${component.constructor.name}.${handler}`, error);
  }
}
