import type { ReactNode } from 'react';
import { later } from './app/later';
import { OpenScreenAdPage } from './ui/ads/openscreenad/OpenScreenAdPage';
import { LaunchPage } from './ui/launch/LaunchPage';
import { MainPage } from './ui/main/MainPage';

const AboutPage = later(async () => (await import('./ui/mine/AboutPage')).AboutPage);
const SettingsPage = later(async () => (await import('./ui/mine/SettingsPage')).SettingsPage);
const FeedbackPage = later(async () => (await import('./ui/mine/FeedbackPage')).FeedbackPage);
const LoginPage = later(async () => (await import('./ui/mine/LoginPage')).LoginPage);
const SimpleWebViewPage = later(
  async () => (await import('./ui/common/SimpleWebViewPage')).SimpleWebViewPage,
);

/** Builds the page of a route name; an unknown name has none. */
export function generateRoute(
  name: string,
  args: Record<string, unknown> = {},
): ReactNode | undefined {
  switch (name) {
    case '/':
      return <LaunchPage />;
    case '/ui/MainPage':
      return <MainPage />;
    case '/ui/mine/AboutPage':
      return <AboutPage />;
    case '/ui/mine/SettingsPage':
      return <SettingsPage />;
    case '/ui/mine/FeedbackPage':
      return <FeedbackPage />;
    case '/ui/common/SimpleWebViewPage':
      return <SimpleWebViewPage title={`${args.title}`} url={`${args.url}`} />;
    case '/ui/mine/LoginPage':
      return <LoginPage canBack={args.canBack !== false} />;
    case '/ui/ads/openscreenad/OpenScreenAdPage':
      return <OpenScreenAdPage needPop={args.needPop === true} />;
  }
}
