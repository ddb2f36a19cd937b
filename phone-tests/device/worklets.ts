import vm from 'node:vm';
import type { Answers, Device } from './Device.ts';
import { removeMissing } from './engine.ts';
import type { Props, ShadowNode } from './NativeView.ts';
import type { Views } from './views.ts';

/** The global object of an engine. */
type Runtime = typeof globalThis & Record<string, unknown>;
type Callback = (...values: unknown[]) => unknown;
type Refs = Record<string, object>;

/** What an object, which one engine has passed on, stands for in another. */
const contents = new WeakMap<object, (runtime: Runtime) => unknown>();

function open<Value>(ref: object, runtime: Runtime): Value {
  const content = contents.get(ref);
  return (content ? content(runtime) : ref) as Value;
}

function refTo(content: (runtime: Runtime) => unknown, isKept = false): object {
  const ref = {};
  const kept = new Map<Runtime, unknown>();
  contents.set(ref, (runtime) => {
    if (!isKept) return content(runtime);
    if (!kept.has(runtime)) kept.set(runtime, content(runtime));
    return kept.get(runtime);
  });
  return ref;
}

const openAll = (runtime: Runtime, refs: readonly object[]) =>
  runtime.Array.from(refs, (ref) => open(ref, runtime));
const openObject = (runtime: Runtime, refs: Refs) =>
  runtime.Object.fromEntries(Object.entries(refs).map(([key, ref]) => [key, open(ref, runtime)]));

/**
 * Worklets run in a second engine, next to the views. They reach it as text, so that a worklet that calls a plain
 * function fails here as it does on a device.
 */
export function installWorklets(device: Device, views: Views, modules: Map<string, Answers>) {
  const app = device.app as Runtime;
  const ui = vm.runInContext('globalThis', vm.createContext({})) as Runtime;
  removeMissing(ui);
  const call = (runtime: Runtime, name: string, ...values: unknown[]) =>
    (runtime[name] as Callback)(...values);

  function proxyFor(runtime: Runtime) {
    const value = (own: unknown) => refTo(() => own);
    const read = (ref: object) => {
      const { value: current, isFixed } = synchronizables.get(ref)!;
      return isFixed ? current : open(current as object, runtime);
    };
    const write = (ref: object, next: unknown) => void (synchronizables.get(ref)!.value = next);
    return device.module('Worklets', {
      createSerializableString: value,
      createSerializableNumber: value,
      createSerializableBoolean: value,
      createSerializableBigInt: value,
      createSerializableHostObject: value,
      createSerializableUndefined: () => value(undefined),
      createSerializableNull: () => value(null),
      createSerializableObject: (refs: Refs, isKept: boolean) =>
        refTo((target) => openObject(target, refs), isKept),
      createSerializableLEGACY: (refs: Refs) => refTo((target) => openObject(target, refs)),
      createSerializableArray: (refs: object[]) => refTo((target) => openAll(target, refs)),
      createSerializableMap: (keys: object[], values: object[]) =>
        refTo(
          (target) =>
            new target.Map(keys.map((key, index) => [open(key, target), open(values[index]!, target)])),
        ),
      createSerializableSet: (refs: object[]) => refTo((target) => new target.Set(openAll(target, refs))),
      createSerializableError: (name: string, message: string) =>
        refTo((target) => Object.assign(new target.Error(message), { name })),
      createSerializableRegExp: (pattern: string, flags: string) =>
        refTo((target) => new target.RegExp(pattern, flags)),
      createSerializableWorklet: (refs: Refs, isKept: boolean) =>
        refTo((target) => call(target, '__valueUnpacker', openObject(target, refs)), isKept),
      createSerializableNonWorkletFunction: (original: Callback, name?: string) =>
        refTo((target) => {
          if (target === runtime) return original;
          const remote = call(target, '__remoteFunctionUnpacker', name ?? original.name) as object;
          contents.set(remote, (back) => (back === runtime ? original : remote));
          return remote;
        }, true),
      createShareable(_runtime: number, initial: object, _isNow: boolean, decorator: object) {
        const ref = refTo(
          (target) => call(target, '__shareableHostUnpacker', open(initial, target), open(decorator, target)),
          true,
        );
        const host = contents.get(ref)!;
        contents.set(ref, (target) => (target === ui ? host(target) : ref));
        return ref;
      },
      createSynchronizable(initial: unknown, isFixed: boolean) {
        const state = { value: initial, isFixed };
        const ref = refTo((target) => {
          if (target === runtime) return ref;
          const twin = {};
          synchronizables.set(twin, state);
          contents.set(twin, (back) => (back === runtime ? ref : twin));
          return call(target, '__synchronizableUnpacker', twin, isFixed);
        }, true);
        synchronizables.set(ref, state);
        return ref;
      },
      synchronizableGetDirty: read,
      synchronizableGetBlocking: read,
      synchronizableSetDirty: write,
      synchronizableSetBlocking: write,
      scheduleOnRN: (action: object, values?: object) =>
        device.later(() => open<Callback>(action, app)(...(values ? open<unknown[]>(values, app) : []))),
      scheduleOnUI: (worklets: object, values: object) =>
        device.later(() => {
          const lists = open<unknown[][]>(values, ui);
          open<Callback[]>(worklets, ui).forEach((worklet, index) =>
            device.run(() => worklet(...lists[index]!)),
          );
        }),
      runOnUISync: (worklet: object) => open(open<Callback>(worklet, ui)() as object, app),
      runOnRuntimeSyncWithId: (_id: number, worklet: object) =>
        open(open<Callback>(worklet, ui)() as object, runtime),
      scheduleOnRuntimeWithId: (_id: number, worklet: object) => device.later(open<() => void>(worklet, ui)),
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
  const synchronizables = new WeakMap<object, { value: unknown; isFixed: boolean }>();

  const proxy = proxyFor(ui);
  Object.assign(ui, {
    global: ui,
    __RUNTIME_KIND: 2,
    __RUNTIME_NAME: 'UI',
    __workletsModuleProxy: proxy,
    _WORKLET: true,
    _toString: String,
    HermesInternal: { enqueueJob: (job: () => void) => queueMicrotask(() => device.run(job)) },
    __drainMicrotasks() {},
    __nativeRequestAnimationFrame: (callback: (time: number) => void) =>
      device.later(() => callback(performance.now()), 16),
    _getAnimationTimestamp: () => performance.now(),
    _maybeFlushUIUpdatesQueue() {},
    _updateProps(updates: { shadowNodeWrapper: ShadowNode; updates: Props }[]) {
      for (const { shadowNodeWrapper, updates: props } of updates)
        views.animate(shadowNodeWrapper.view, { ...(props.style as Props), ...props });
    },
    _measure({ view }: ShadowNode) {
      const { left, top, width, height } = views.place(view);
      return { x: view.box.left, y: view.box.top, width, height, pageX: left, pageY: top };
    },
    _dispatchCommand: ({ view }: ShadowNode, name: string, values: unknown[]) =>
      device.later(() => views.command(view, name, values)),
    performance: { now: () => performance.now() },
  });
  for (const kind of ['String', 'Number', 'Boolean', 'BigInt', 'Undefined', 'Null', 'HostObject', 'Array'])
    ui[`_createSerializable${kind}`] = proxy[`createSerializable${kind}`];
  ui._createSerializableSynchronizable = (value: unknown) => value;

  modules.set('WorkletsModule', {
    installTurboModule() {
      app.__workletsModuleProxy = proxyFor(app);
      return true;
    },
    start: () => true,
  });
  let lastHandler = 0;
  const handlers = new Map<number, { handle: Callback; name: string; tag: number }>();
  views.onEvent = (view, type, payload) => {
    const eventName = type.replace(/^top/, 'on');
    for (const { handle, name, tag } of handlers.values()) {
      if (tag !== view.tag || !name.endsWith(eventName)) continue;
      const event = ui.JSON.parse(JSON.stringify({ ...payload, eventName }));
      device.run(() => handle(performance.now(), event));
    }
  };
  modules.set('ReanimatedModule', {
    installTurboModule() {
      app.__reanimatedModuleProxy = device.module('Reanimated', {
        getStaticFeatureFlag: () => false,
        setDynamicFeatureFlag() {},
        setCSSEventHandler() {},
        registerEventHandler(worklet: object, name: string, tag: number) {
          handlers.set(++lastHandler, { handle: open(worklet, ui), name, tag });
          return lastHandler;
        },
        unregisterEventHandler: (id: number) => handlers.delete(id),
        markNodeAsRemovable() {},
        unmarkNodeAsRemovable() {},
        configureLayoutAnimationBatch() {},
        getSettledUpdates: () => [],
      });
      return true;
    },
  });
}
