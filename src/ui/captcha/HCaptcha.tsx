import { type RefObject, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { HCaptchaStatus } from '@/model/people/HCaptchaStatus';
import { CaptchaWidget } from '@/platform/CaptchaWidget';
import type { CaptchaWidgetProps } from '@/platform/CaptchaWidget.types';
import { settings } from '@/platform/settings';
import { lookUp } from '@/utils/lookUp';

interface CaptchaHandle {
  /** Rejects with an `HCaptchaStatus`. */
  getToken: () => Promise<string>;
}

interface PendingRequest {
  resolve: (token: string) => void;
  reject: (status: HCaptchaStatus) => void;
}

/** The ref through which a screen requests a token; the screen must render `HCaptcha` with it. */
export function useHCaptchaImperativeRef(): RefObject<CaptchaHandle> {
  return useRef<CaptchaHandle>({ getToken: () => Promise.reject(HCaptchaStatus.InitialRef) });
}

const failures: Record<string, HCaptchaStatus> = {
  cancel: HCaptchaStatus.Cancel,
  error: HCaptchaStatus.Error,
  expired: HCaptchaStatus.Expired,
};

/** An invisible captcha: a challenge appears only when the service asks for one. */
export function HCaptcha({ HCaptchaImperativeRef }: { HCaptchaImperativeRef: RefObject<CaptchaHandle> }) {
  const pending = useRef<PendingRequest>(undefined);
  /** Counts the requests, so that each mounts a new widget; 0 while none is running. */
  const [request, setRequest] = useState(0);

  useImperativeHandle(
    HCaptchaImperativeRef,
    () => ({
      getToken: () =>
        new Promise<string>((resolve, reject) => {
          pending.current?.reject(HCaptchaStatus.Cancel);
          pending.current = { resolve, reject };
          setRequest((count) => count + 1);
        }),
    }),
    [],
  );
  useEffect(() => () => pending.current?.reject(HCaptchaStatus.Cancel), []);

  if (request === 0) return null;
  const onMessage = (text: string) => {
    if (!text || text === 'open') return;
    setRequest(0);
    const failure = lookUp(failures, text);
    if (failure) pending.current?.reject(failure);
    else pending.current?.resolve(text);
    pending.current = undefined;
  };
  const { HCAPTCHA_SITE_KEY } = settings;
  const Widget = HCAPTCHA_SITE_KEY ? CaptchaWidget : LocalCaptcha;
  return <Widget key={request} siteKey={HCAPTCHA_SITE_KEY} onMessage={onMessage} />;
}

/** The local platform takes any token. */
function LocalCaptcha({ onMessage }: CaptchaWidgetProps) {
  useEffect(() => {
    onMessage('local-captcha-token');
    // One answer per request.
    // oxlint-disable-next-line react/exhaustive-deps
  }, []);
  return null;
}
