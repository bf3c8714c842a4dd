import { type PropsWithChildren, useState } from 'react';
import { Animated, type LayoutChangeEvent, View } from 'react-native';
import { Gesture, GestureDetector, GestureHandlerRootView } from 'react-native-gesture-handler';

import { move, NOT_ZOOMED, type Zoom, zoomTo } from './zoom';

const DOUBLE_TAP_LEVEL = 2;

/** Follows the fingers without drawing the component anew. */
const createZoom = () => {
  const scale = new Animated.Value(NOT_ZOOMED.level);
  const place = new Animated.ValueXY();
  let size = { width: 0, height: 0 };
  let shown = NOT_ZOOMED;
  let before = NOT_ZOOMED;

  const show = (zoom: Zoom) => {
    shown = zoom;
    scale.setValue(zoom.level);
    place.setValue(zoom);
  };

  return {
    style: { transform: [...place.getTranslateTransform(), { scale }] },
    getLevel: () => shown.level,
    measure({ nativeEvent }: LayoutChangeEvent) {
      size = nativeEvent.layout;
    },
    start() {
      before = shown;
    },
    pinch: (pinch: { scale: number; focalX: number; focalY: number }) =>
      show(zoomTo(before.level * pinch.scale, before, { x: pinch.focalX, y: pinch.focalY }, size)),
    pan: (pan: { translationX: number; translationY: number }) =>
      show(move(before, { x: pan.translationX, y: pan.translationY }, size)),
    toggle: (tap: { x: number; y: number }) =>
      show(shown.level > 1 ? NOT_ZOOMED : zoomTo(DOUBLE_TAP_LEVEL, shown, tap, size)),
  };
};

interface ZoomableViewProps extends PropsWithChildren {
  isZoomed: boolean;
  /** Called after each change. At level 1 nothing is zoomed. */
  onZoom: (level: number) => void;
}

/** Grows under two fingers or a double tap. While it's larger, one finger moves it. */
export const ZoomableView = ({ isZoomed, onZoom, children }: ZoomableViewProps) => {
  const [zoom] = useState(createZoom);
  const tellLevel = () => onZoom(zoom.getLevel());

  const gesture = Gesture.Simultaneous(
    Gesture.Pinch().onStart(zoom.start).onUpdate(zoom.pinch).onEnd(tellLevel),
    Gesture.Pan().enabled(isZoomed).maxPointers(1).onStart(zoom.start).onUpdate(zoom.pan),
    Gesture.Tap()
      .numberOfTaps(2)
      .onEnd((tap) => {
        zoom.toggle(tap);
        tellLevel();
      }),
  );

  return (
    <GestureHandlerRootView>
      <GestureDetector gesture={gesture} touchAction={isZoomed ? 'none' : 'pan-y'}>
        <View onLayout={zoom.measure}>
          <Animated.View style={zoom.style}>{children}</Animated.View>
        </View>
      </GestureDetector>
    </GestureHandlerRootView>
  );
};
