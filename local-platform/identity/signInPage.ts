/*
 * Builds the sign-in form as an HTML page, with a problem text after a failed attempt. The form
 * has no action, so it is posted to the URL of the page and keeps the OAuth parameters in the
 * query.
 */
import { pageFrame } from '../pages/pageFrame.ts';

const names: { [provider: string]: string } = {
  Google: 'Google',
  windowslive: 'Microsoft',
  SignInWithApple: 'Apple',
};

/** The sign-in page of a simulated identity provider. */
export function signInPage(query: URLSearchParams, problem = '') {
  const provider = query.get('identity_provider') ?? '';
  // Without a provider in the query, the page speaks of 'your company'.
  const name = names[provider] ?? 'your company';
  return pageFrame(
    `Sign in with ${name}`,
    `<main class="card">
      <h1>Sign in with ${name}</h1>
      <p>This page stands in for the provider: enter any address. Members who have a password need it.</p>
      <p role="alert">${problem}</p>
      <form method="post">
        <label>Email <input name="email" type="email" required autofocus value="demo@kavroplenx.test"></label>
        <label>Password <input name="password" type="password" value="Demo-1234"></label>
        <button name="answer" value="continue">Continue</button>
        <button name="answer" value="cancel" formnovalidate class="quiet">Cancel</button>
      </form>
    </main>`,
  );
}
