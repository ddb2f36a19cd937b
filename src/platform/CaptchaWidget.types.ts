export interface CaptchaWidgetProps {
  siteKey: string;
  /** "open", "cancel", "error" or "expired"; any other text is the token. */
  onMessage: (text: string) => void;
}
