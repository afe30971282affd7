import type { ReactNode } from 'react';
import { later } from './app/lazyPage';
import { OpenScreenAdPage } from './pages/ads/OpenScreenAdPage';
import { LaunchPage } from './pages/launch/LaunchPage';
import { MainPage } from './pages/main/MainPage';

const AboutPage = later(async () => (await import('./pages/mine/AboutPage')).AboutPage);
const SettingsPage = later(async () => (await import('./pages/mine/SettingsPage')).SettingsPage);
const FeedbackPage = later(async () => (await import('./pages/mine/FeedbackPage')).FeedbackPage);
const LoginPage = later(async () => (await import('./pages/mine/LoginPage')).LoginPage);
const SimpleWebViewPage = later(
  async () => (await import('./pages/web/SimpleWebViewPage')).SimpleWebViewPage,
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
