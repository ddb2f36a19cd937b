import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useLayoutEffect, useRef, useState } from 'react';
import { Animated, Easing, useWindowDimensions, View } from 'react-native';
import { AccessTokenProviderImplementation } from '@/api/AccessTokenProviderImplementation';
import { navigate } from '@/navigation/navigationRef';
import { GeneralScreen } from '@/navigation/routes';
import { signOut } from '@/navigation/signOut';
import { useParams } from '@/navigation/useParams';
import { backButton } from '@/platform/backButton';
import { useBackPress } from '@/ui/hooks/useBackPress';
import { useIsTablet } from '@/ui/hooks/useIsTablet';
import { movementTime } from '@/ui/theme/movementTime';
import { useNativeDriver } from '@/ui/theme/nativeDriver';
import { AuthPage } from '../forms/AuthPage';
import { Logo } from '../forms/Logo';
import { useStatusBar } from '../forms/useStatusBar';
import { forgetUnfinishedEntry } from '../services/unfinishedEntry';
import { AuthForm } from './AuthForm';
import { OptionalAuth } from './OptionalAuth';
import { SignUpFooter } from './SignUpFooter';
import { TermsAndPrivacy } from './TermsAndPrivacy';

/** Animates a value from 0 to 1 when the screen opens. */
function useEntrance(delay: number, duration: number) {
  const [progress] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const easing = Easing.out(Easing.cubic);
    Animated.timing(progress, {
      toValue: 1,
      delay: movementTime(delay),
      duration: movementTime(duration),
      easing,
      useNativeDriver,
    }).start();
  }, [progress, delay, duration]);
  return progress;
}

/** Whoever goes back to the sign-in screen expects to be signed out, and so does the next person at this device. */
function useSignOutOnReturn() {
  const { loginResponse } = useParams('Auth');
  const hasBeenLeft = useRef(false);
  // A single sign-on comes back too, but to continue with its tokens.
  useLayoutEffect(() => {
    if (loginResponse) hasBeenLeft.current = false;
  }, [loginResponse]);
  useFocusEffect(
    useCallback(() => {
      forgetUnfinishedEntry();
      if (hasBeenLeft.current && AccessTokenProviderImplementation.accessToken()) void signOut();
      return () => {
        hasBeenLeft.current = true;
      };
    }, []),
  );
}

/** The sign-in screen. */
export function Auth() {
  const isTablet = useIsTablet();
  const { height } = useWindowDimensions();
  const entrance = useEntrance(200, 500);
  const footerEntrance = useEntrance(500, 250);
  useStatusBar();
  useSignOutOnReturn();

  useBackPress(backButton.exitApp);

  const between = (from: number, to: number) =>
    entrance.interpolate({ inputRange: [0, 1], outputRange: [from, to] });

  return (
    <AuthPage
      isCentered
      footer={
        <Animated.View style={{ opacity: footerEntrance, paddingTop: 24 }}>
          <SignUpFooter onPress={() => navigate(GeneralScreen.signUp)} />
          <TermsAndPrivacy />
        </Animated.View>
      }
    >
      <Animated.View
        style={{
          alignItems: 'center',
          paddingTop: 48,
          paddingBottom: 24,
          transform: [{ translateY: between(height / 6, 0) }, { scale: between(1, isTablet ? 0.65 : 1) }],
        }}
      >
        <Logo />
      </Animated.View>
      <Animated.View style={{ opacity: entrance, transform: [{ translateY: between(height / 6, 0) }] }}>
        <AuthForm />
        <OptionalAuth showSSOLogin />
      </Animated.View>
      <View style={{ height: 16 }} />
    </AuthPage>
  );
}
