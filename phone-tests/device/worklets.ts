import vm from 'node:vm';
import type { Answers, Device } from './Device.ts';
import { removeMissing } from './engine.ts';
import type { Props, ShadowNode } from './NativeView.ts';
import type { Views } from './views.ts';

/** The global object of an engine. */
type Runtime = typeof globalThis & Record<string, unknown>;
type Callback = (...values: unknown[]) => unknown;
type Refs = Record<string, object>;

/** What an object that one engine has passed on stands for in another. */
const contents = new WeakMap<object, (target: Runtime) => unknown>();
const synchronizables = new WeakMap<object, { value: unknown; isFixed: boolean }>();

function open<Value>(ref: object, target: Runtime): Value {
  const content = contents.get(ref);
  return (content ? content(target) : ref) as Value;
}

/** With `isKept` an engine always gets the same value. */
function refTo(content: (target: Runtime) => unknown, isKept = false): object {
  const ref = {};
  const kept = new Map<Runtime, unknown>();
  contents.set(ref, (target) => {
    if (!isKept) return content(target);
    if (!kept.has(target)) kept.set(target, content(target));
    return kept.get(target);
  });
  return ref;
}

const refToValue = (value: unknown) => refTo(() => value);

const openList = (refs: readonly object[], target: Runtime) =>
  target.Array.from(refs, (ref) => open(ref, target));

const openObject = (refs: Refs, target: Runtime) =>
  target.Object.fromEntries(Object.entries(refs).map(([key, ref]) => [key, open(ref, target)]));

/** Calls one of the functions that the package installs in each engine. */
const unpack = (name: string, target: Runtime, ...values: unknown[]) => (target[name] as Callback)(...values);

/** How `runtime` passes its values on to the other engine. */
function serializers(runtime: Runtime, ui: Runtime): Answers {
  return {
    createSerializableString: refToValue,
    createSerializableNumber: refToValue,
    createSerializableBoolean: refToValue,
    createSerializableHostObject: refToValue,
    createSerializableUndefined: () => refToValue(undefined),
    createSerializableNull: () => refToValue(null),
    createSerializableObject: (refs: Refs, isKept: boolean) =>
      refTo((target) => openObject(refs, target), isKept),
    createSerializableLEGACY: (refs: Refs) => refTo((target) => openObject(refs, target)),
    createSerializableArray: (refs: object[]) => refTo((target) => openList(refs, target)),
    createSerializableMap: (keys: object[], values: object[]) =>
      refTo((target) => {
        const opened = openList(values, target);
        return new target.Map(openList(keys, target).map((key, index) => [key, opened[index]]));
      }),
    createSerializableSet: (refs: object[]) => refTo((target) => new target.Set(openList(refs, target))),
    createSerializableRegExp: (pattern: string, flags: string) =>
      refTo((target) => new target.RegExp(pattern, flags)),
    createSerializableWorklet: (refs: Refs, isKept: boolean) =>
      refTo((target) => unpack('__valueUnpacker', target, openObject(refs, target)), isKept),
    createSerializableNonWorkletFunction: (original: Callback, name?: string) =>
      refTo((target) => {
        if (target === runtime) return original;
        const remote = unpack('__remoteFunctionUnpacker', target, name ?? original.name) as object;
        contents.set(remote, (back) => (back === runtime ? original : remote));
        return remote;
      }, true),
    createShareable(_runtime: number, initial: object, _isNow: boolean, decorator: object) {
      const host = refTo(
        () => unpack('__shareableHostUnpacker', ui, open(initial, ui), open(decorator, ui)),
        true,
      );
      const ref = refTo((target) => (target === ui ? open(host, ui) : ref));
      return ref;
    },
    createSynchronizable(value: unknown, isFixed: boolean) {
      const state = { value, isFixed };
      const ref = refTo((target) => {
        if (target === runtime) return ref;
        const twin = refTo((back) => (back === runtime ? ref : twin));
        synchronizables.set(twin, state);
        return unpack('__synchronizableUnpacker', target, twin, isFixed);
      }, true);
      synchronizables.set(ref, state);
      return ref;
    },
  };
}

/**
 * Worklets run in a second engine, next to the views. They get there as text, so that a worklet that calls a plain
 * function fails here as it does on a device.
 */
export function installWorklets(device: Device, views: Views, modules: Map<string, Answers>) {
  const app = device.app as Runtime;
  const ui = vm.runInContext('globalThis', vm.createContext({})) as Runtime;
  removeMissing(ui);

  function proxyFor(runtime: Runtime) {
    const read = (ref: object) => {
      const { value, isFixed } = synchronizables.get(ref)!;
      return isFixed ? value : open(value as object, runtime);
    };
    const write = (ref: object, value: unknown) => void (synchronizables.get(ref)!.value = value);
    return device.module('Worklets', {
      ...serializers(runtime, ui),
      synchronizableGetDirty: read,
      synchronizableGetBlocking: read,
      synchronizableSetDirty: write,
      synchronizableSetBlocking: write,
      scheduleOnRN: (action: object, values?: object) =>
        device.later(() => open<Callback>(action, app)(...(values ? open<unknown[]>(values, app) : []))),
      scheduleOnUI: (worklets: object, values: object) =>
        device.later(() => {
          const lists = open<unknown[][]>(values, ui);
          const calls = open<Callback[]>(worklets, ui);
          calls.forEach((worklet, index) => device.run(() => worklet(...lists[index]!)));
        }),
      runOnUISync: (worklet: object) => open(open<() => object>(worklet, ui)(), runtime),
      reportFatalErrorOnJS: (message: string, stack: string) => device.report(`${message}\n${stack}`),
      getStaticFeatureFlag: () => false,
      setDynamicFeatureFlag() {},
      getUIRuntimeHolder: () => ({}),
      getUISchedulerHolder: () => ({}),
      loadUnpackersWithCode(...codes: string[]) {
        // Each comes with its location and source map.
        for (let index = 0; index < codes.length; index += 3)
          (ui.eval(codes[index]!) as Callback).call({ __closure: {} });
      },
    });
  }

  const proxy = proxyFor(ui);
  Object.assign(ui, {
    global: ui,
    __RUNTIME_KIND: 2,
    __RUNTIME_NAME: 'UI',
    __workletsModuleProxy: proxy,
    _WORKLET: true,
    HermesInternal: { enqueueJob: (job: () => void) => queueMicrotask(() => device.run(job)) },
    __drainMicrotasks() {},
    __nativeRequestAnimationFrame: (callback: (time: number) => void) =>
      device.later(() => callback(performance.now()), 16),
    _getAnimationTimestamp: () => performance.now(),
    _maybeFlushUIUpdatesQueue() {},
    _updateProps(changes: { shadowNodeWrapper: ShadowNode; updates: Props }[]) {
      for (const { shadowNodeWrapper, updates } of changes) views.animate(shadowNodeWrapper.view, updates);
    },
    _dispatchCommand: ({ view }: ShadowNode, name: string, values: unknown[]) =>
      device.later(() => views.command(view, name, values)),
  });
  for (const kind of ['String', 'Number', 'Boolean', 'Undefined', 'Null', 'HostObject', 'Array'])
    ui[`_createSerializable${kind}`] = proxy[`createSerializable${kind}`];

  const handlers = new Map<number, { handle: Callback; name: string; tag: number }>();
  let lastHandler = 0;
  views.onEvent = (view, type, payload) => {
    const eventName = type.replace(/^top/, 'on');
    for (const { handle, name, tag } of handlers.values()) {
      if (tag !== view.tag || !name.endsWith(eventName)) continue;
      const event = ui.JSON.parse(JSON.stringify({ ...payload, eventName }));
      device.run(() => handle(performance.now(), event));
    }
  };

  modules.set('WorkletsModule', {
    installTurboModule() {
      app.__workletsModuleProxy = proxyFor(app);
      return true;
    },
    start: () => true,
  });
  modules.set('ReanimatedModule', {
    installTurboModule() {
      app.__reanimatedModuleProxy = device.module(
        'Reanimated',
        {
          registerEventHandler(worklet: object, name: string, tag: number) {
            handlers.set(++lastHandler, { handle: open(worklet, ui), name, tag });
            return lastHandler;
          },
          unregisterEventHandler: (id: number) => handlers.delete(id),
          getSettledUpdates: () => [],
        },
        true,
      );
      return true;
    },
  });
}
