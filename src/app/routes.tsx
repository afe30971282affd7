import type { ReactNode } from 'react';
import { MainPage } from '../ui/main/MainPage';

/** Builds the page of a route name; an unknown name has none. */
export function generateRoute(name: string): ReactNode | undefined {
  switch (name) {
    case '/':
    case '/ui/MainPage':
      return <MainPage />;
  }
}
