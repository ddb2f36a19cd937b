import type { ParamListBase } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import { type ComponentRef, type ReactElement, useEffect, useRef } from 'react';
import type { View } from 'react-native';
import { getOpeningKey } from '@/navigation/navigationRef';
import { isAndroid } from '@/platform/device';
import { expandSheet } from '@/platform/expandSheet';
import { sheetPresentation } from '@/platform/sheetPresentation';
import { NativeSheetContent } from '../sheets/NativeSheetContent';
import { SheetContent } from '../sheets/SheetContent';
import { SheetFrame } from '../sheets/SheetFrame';

interface Props {
  children: ReactElement;
  navigation: Pick<NativeStackNavigationProp<ParamListBase>, 'goBack' | 'addListener'>;
  route: { key: string };
}

/** Until the navigation has closed a sheet that was pulled down, unless the member is asked first. */
const CLOSING_TIME = 100;

/** The frame of a sheet that is a screen: the app renders it where the system has no native one. */
export function SheetScreenLayout({ children, navigation, route }: Props) {
  const content = <SheetContent key={getOpeningKey(route.key)}>{children}</SheetContent>;
  if (sheetPresentation.drawsOwnFrame) return <NativeSheet navigation={navigation}>{content}</NativeSheet>;
  return <SheetFrame onClose={() => navigation.goBack()}>{content}</SheetFrame>;
}

/** On Android every sheet can be pulled down. One that has to stay, because of unsaved changes, opens again. */
function NativeSheet({ children, navigation }: Omit<Props, 'route'>) {
  const frame = useRef<ComponentRef<typeof View>>(null);
  useEffect(() => {
    if (!isAndroid) return undefined;
    let timer: ReturnType<typeof setTimeout>;
    const stop = navigation.addListener('sheetDetentChange', ({ data: { index, stable } }) => {
      // Below the lowest height at which it can stand.
      if (stable && index < 0) timer = setTimeout(() => expandSheet(frame.current), CLOSING_TIME);
    });
    return () => {
      clearTimeout(timer);
      stop();
    };
  }, [navigation]);
  return <NativeSheetContent ref={frame}>{children}</NativeSheetContent>;
}
