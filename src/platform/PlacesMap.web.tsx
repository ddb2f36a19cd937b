import {
  createContext,
  type CSSProperties,
  type KeyboardEvent,
  type ReactNode,
  useContext,
  useEffect,
  useImperativeHandle,
  useLayoutEffect,
  useMemo,
  useRef,
  useState,
} from 'react';
import { drawMap } from './browser-map/drawMap';
import { getMapLook, type MapLook } from './browser-map/getMapLook';
import {
  type Camera,
  dragCamera,
  eastwards,
  fitCamera,
  keepInside,
  type Size,
  toCamera,
  toPixels,
  toPoint,
  toRegion,
  toWorld,
  worldWidth,
} from './browser-map/mercator';
import { type Place, useMapData } from './browser-map/useMapData';
import { toPixel, useMapGestures } from './browser-map/useMapGestures';
import type { MapCircleProps, MapPinProps, MapPoint, PlacesMapProps } from './PlacesMap.types';
import { isMotionReduced } from './reducedMotion';

const FLIGHT_TIME = 400;
/** Closer than this, there are no outlines by which to recognise a place: only the member zooms in further. */
const HIGHEST_FIT = 7;
const PLACES_ZOOM = 9;

const fill: CSSProperties = { position: 'absolute', inset: 0 };
const frameStyle: CSSProperties = {
  ...fill,
  overflow: 'hidden',
  touchAction: 'none',
  userSelect: 'none',
  cursor: 'grab',
};
const placeStyle: CSSProperties = {
  padding: 0,
  border: 0,
  background: 'none',
  font: '12px SFProText-Medium, sans-serif',
  cursor: 'pointer',
};

type View = { camera: Camera; size: Size };
const ViewContext = createContext<View | undefined>(undefined);

function useSize() {
  const frame = useRef<HTMLDivElement>(null);
  const [size, setSize] = useState<Size>();
  useLayoutEffect(() => {
    const measure = () => {
      const { clientWidth: width = 0, clientHeight: height = 0 } = frame.current ?? {};
      if (width > 0 && height > 0) setSize({ width, height });
    };
    measure();
    const observer = new ResizeObserver(measure);
    observer.observe(frame.current!);
    return () => observer.disconnect();
  }, []);
  return [frame, size] as const;
}

/** The camera, and how to move it: at once, or on a short flight. */
function useCamera({ initialRegion }: PlacesMapProps, size: Size | undefined) {
  const [moved, setMoved] = useState<Camera>();
  const flight = useRef(0);
  const camera = size && (moved ? keepInside(moved, size) : toCamera(initialRegion, size, HIGHEST_FIT));
  const stop = () => cancelAnimationFrame(flight.current);
  useEffect(() => stop, []);

  const flyTo = (getTarget: (from: Camera, size: Size) => Camera) => {
    if (!camera || !size) return;
    stop();
    const target = keepInside(getTarget(camera, size), size);
    const start = performance.now();
    const duration = isMotionReduced() ? 0 : FLIGHT_TIME;
    const fly = (now: number) => {
      const time = duration > 0 ? Math.min(1, Math.max(0, now - start) / duration) : 1;
      const share = time * (2 - time);
      setMoved({
        x: camera.x + eastwards(camera.x, target.x) * share,
        y: camera.y + (target.y - camera.y) * share,
        zoom: camera.zoom + (target.zoom - camera.zoom) * share,
      });
      if (time < 1) flight.current = requestAnimationFrame(fly);
    };
    flight.current = requestAnimationFrame(fly);
  };

  const drag = (...[from, to, zoomBy]: Parameters<Parameters<typeof useMapGestures>[1]>) => {
    if (!camera || !size) return;
    stop();
    setMoved((last) => dragCamera(last ?? camera, size, from, to, zoomBy));
  };
  return { camera, drag, flyTo };
}

/** A map of the world's countries, drawn on the device: it needs neither an API key nor a map service. */
export function PlacesMap(props: PlacesMapProps) {
  const { ref, testID, accessibilityLabel, mapType, mapStyle, onRegionChange, onPress, children } = props;
  const [frame, size] = useSize();
  const { camera, drag, flyTo } = useCamera(props, size);
  const handlers = useMapGestures(frame, drag);
  const { outlines, places } = useMapData();
  const look = useMemo(() => getMapLook(mapType, mapStyle), [mapType, mapStyle]);

  useImperativeHandle(ref, () => ({
    fitToCoordinates: (points, { edgePadding: { top, right, bottom, left } }) =>
      flyTo((_, { width, height }) => {
        const room = { width: width - left - right, height: height - top - bottom };
        const { x, y, zoom } = fitCamera(points, room, HIGHEST_FIT);
        const world = worldWidth(zoom);
        return { x: x - (left - right) / 2 / world, y: y - (top - bottom) / 2 / world, zoom };
      }),
    animateToRegion: (region) => flyTo((_, room) => toCamera(region, room)),
    animateCamera: ({ center }) => flyTo(({ zoom }) => ({ ...toWorld(center), zoom })),
  }));

  const { x, y, zoom } = camera ?? {};
  const view = useMemo(
    () => (size && x !== undefined ? { size, camera: { x, y: y!, zoom: zoom! } } : undefined),
    [size, x, y, zoom],
  );
  const report = useRef(onRegionChange);
  useEffect(() => {
    report.current = onRegionChange;
  });
  useEffect(() => {
    if (view) report.current(toRegion(view.camera, view.size));
  }, [view]);

  const canvas = useRef<HTMLCanvasElement>(null);
  useLayoutEffect(() => {
    if (!view || !canvas.current || !outlines) return;
    drawMap(canvas.current, outlines, look, view.camera, view.size);
  }, [view, outlines, look]);

  return (
    <div
      ref={frame}
      data-testid={testID}
      role="application"
      aria-label={accessibilityLabel}
      tabIndex={0}
      {...handlers}
      onClick={(event) => {
        if (!view) return;
        const { width, height } = view.size;
        const pixel = toPixel(frame.current, event);
        const world = worldWidth(view.camera.zoom);
        onPress(
          toPoint({
            x: view.camera.x + (pixel.x - width / 2) / world,
            y: view.camera.y + (pixel.y - height / 2) / world,
          }),
        );
      }}
      style={{ ...frameStyle, backgroundColor: look.water }}
    >
      <canvas ref={canvas} style={{ ...fill, width: '100%', height: '100%' }} />
      {view ? (
        <ViewContext value={view}>
          {look.hasPlaces && view.camera.zoom >= PLACES_ZOOM
            ? places.map((place) => (
                <PlaceName key={place.place_id} place={place} look={look} onPress={props.onPlacePress} />
              ))
            : null}
          {children}
        </ViewContext>
      ) : null}
    </div>
  );
}

function usePosition(point: MapPoint) {
  const { camera, size } = useContext(ViewContext)!;
  const { x, y } = toWorld(point);
  const world = worldWidth(camera.zoom);
  return {
    left: size.width / 2 + eastwards(camera.x, x) * world,
    top: size.height / 2 + (y - camera.y) * world,
    zoom: camera.zoom,
  };
}

type AtProps = { point: MapPoint; anchor: { x: number; y: number }; isAbove?: boolean; children: ReactNode };

/** Keeps its children at a place of the map. */
function At({ point, anchor, isAbove = false, children }: AtProps) {
  const { left, top } = usePosition(point);
  const transform = `translate(${left}px, ${top}px) translate(${anchor.x * -100}%, ${anchor.y * -100}%)`;
  return (
    <div style={{ position: 'absolute', left: 0, top: 0, zIndex: isAbove ? 2 : 1, transform }}>
      {children}
    </div>
  );
}

const tip = { x: 0.5, y: 1 };
const middle = { x: 0.5, y: 0.5 };

export function MapPin({ coordinate, anchor = tip, isSelected = false, onPress, ...props }: MapPinProps) {
  const pressByKey = (event: KeyboardEvent) => {
    if (event.key !== 'Enter' && event.key !== ' ') return;
    event.preventDefault();
    onPress();
  };
  return (
    <At point={coordinate} anchor={anchor} isAbove={isSelected}>
      <div
        role="button"
        tabIndex={0}
        data-testid={props.testID}
        aria-label={props.accessibilityLabel}
        aria-pressed={isSelected}
        onClick={(event) => {
          event.stopPropagation();
          onPress();
        }}
        onDoubleClick={(event) => event.stopPropagation()}
        onKeyDown={pressByKey}
        style={{ cursor: 'pointer' }}
      >
        {props.children}
      </div>
    </At>
  );
}

export function MapCircle({ center, radius, fillColor }: MapCircleProps) {
  const { left, top, zoom } = usePosition(center);
  const reach = toPixels(radius, center.latitude, zoom);
  return (
    <div
      data-testid="map-circle"
      style={{
        position: 'absolute',
        left: left - reach,
        top: top - reach,
        width: reach * 2,
        height: reach * 2,
        borderRadius: '50%',
        backgroundColor: fillColor,
        pointerEvents: 'none',
      }}
    />
  );
}

type PlaceNameProps = { place: Place; look: MapLook; onPress: PlacesMapProps['onPlacePress'] };

function PlaceName({ place, look, onPress }: PlaceNameProps) {
  const { left, top } = usePosition(place);
  const { size } = useContext(ViewContext)!;
  if (left < 0 || top < 0 || left > size.width || top > size.height) return null;
  return (
    <At point={place} anchor={middle}>
      <button
        type="button"
        data-testid="map-place"
        onClick={(event) => {
          event.stopPropagation();
          onPress(place.place_id, { latitude: place.latitude, longitude: place.longitude });
        }}
        style={{ ...placeStyle, color: look.text }}
      >
        • {place.name}
      </button>
    </At>
  );
}
