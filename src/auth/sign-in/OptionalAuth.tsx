import { type ReactNode, useEffect } from 'react';
import { View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { navigate } from '@/navigation/navigationRef';
import { GeneralScreen } from '@/navigation/routes';
import { useParams } from '@/navigation/useParams';
import { useSetParams } from '@/navigation/useSetParams';
import { Touchable } from '@/ui/buttons/Touchable';
import { makeStyles } from '@/ui/theme/makeStyles';
import { ExtraSmallFont } from '@/ui/theme/typography';
import { LoginButton } from '../forms/LoginButton';
import { checkMFA } from '../services/checkMFA';
import { LoginServiceImplementation } from '../services/LoginServiceImplementation';
import type { SignInResult } from '../services/onSuccess';
import { enterOwnWorkspace } from './enterOwnWorkspace';
import { AppleLogo, GoogleLogo, OfficeLogo } from './providerLogos';
import { signInAttempt } from './signInAttempt';
import { useTellProviderFailure } from './useTellProviderFailure';

const providers = [
  { name: 'auth.sign-up-google', Logo: GoogleLogo, login: LoginServiceImplementation.googleLogin },
  { name: 'auth.sign-up-office-365', Logo: OfficeLogo, login: LoginServiceImplementation.microsoftLogin },
  { name: 'auth.sign-up-apple', Logo: AppleLogo, login: LoginServiceImplementation.appleLogin },
];

interface Props {
  description?: string;
  showSSOLogin?: boolean;
  /** Receives the result, instead of signing in with it. */
  callback?: (result: SignInResult) => void;
}

/** The buttons for signing in with a provider; also handles the result of a single sign-on. */
export function OptionalAuth({ description = 'auth.optional-title', showSSOLogin = false, callback }: Props) {
  const { t } = useTranslation();
  const styles = useStyles();
  const setParams = useSetParams('Auth');
  const { loginResponse } = useParams('Auth');

  const tellFailure = useTellProviderFailure();
  const signIn = (result: SignInResult) =>
    signInAttempt(() => checkMFA(result, enterOwnWorkspace), tellFailure);

  const openProvider = async (login: (typeof providers)[number]['login']) => {
    try {
      const result = await login();
      if (result) (callback ?? signIn)(result);
    } catch (error) {
      tellFailure(error);
    }
  };

  useEffect(() => {
    if (!loginResponse) return;
    setParams({ loginResponse: undefined });
    void signIn(loginResponse);
    // Handle each result only once, even when other dependencies change.
    // oxlint-disable-next-line react/exhaustive-deps
  }, [loginResponse]);

  return (
    <View style={styles.block}>
      <View style={styles.titleRow}>
        <View style={styles.line} />
        <ExtraSmallFont style={styles.title}>{t(description)}</ExtraSmallFont>
        <View style={styles.line} />
      </View>
      <View style={styles.buttons}>
        {providers.map(({ name, Logo, login }) => (
          <AuthButton
            key={name}
            accessibilityLabel={t(name)}
            hasPadding={Logo === AppleLogo}
            onPress={() => void openProvider(login)}
          >
            <Logo />
          </AuthButton>
        ))}
      </View>
      {showSSOLogin ? (
        <LoginButton
          buttonTitle={t('auth.sso-login.sign-in-sso')}
          onPress={() => navigate(GeneralScreen.ssoAuth)}
        />
      ) : null}
    </View>
  );
}

interface AuthButtonProps {
  children: ReactNode;
  accessibilityLabel: string;
  onPress: () => void;
  /** Moves up a logo that is vertically off-centre. */
  hasPadding?: boolean;
}

function AuthButton({ hasPadding, ...props }: AuthButtonProps) {
  const styles = useStyles();
  return <Touchable {...props} hitSlop={10} style={[styles.button, hasPadding && styles.lifted]} />;
}

const useStyles = makeStyles(({ colors, isLightTheme }) => ({
  block: { gap: 20, marginTop: 28 },
  titleRow: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  line: { flex: 1, height: 1, backgroundColor: colors.dividers.headerDivider },
  title: { textTransform: 'uppercase', letterSpacing: 0.4, color: colors.texts.mediumGray },
  buttons: { flexDirection: 'row', justifyContent: 'center', gap: 28 },
  button: {
    width: 48,
    height: 48,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: 24,
    borderColor: colors.border.mercury,
    backgroundColor: isLightTheme ? colors.main.light : colors.container.item,
  },
  lifted: { paddingBottom: 3 },
}));
