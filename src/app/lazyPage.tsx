import { type ComponentType, use } from 'react';
import { loadOnce } from './loadOnce';

/** A page whose script the first tab doesn't wait for. */
export function lazyPage<P extends object>(
  load: () => Promise<ComponentType<P>>,
): ComponentType<P> {
  const loadPage = loadOnce(load);
  return (props) => {
    const Page = use(loadPage());
    return <Page {...props} />;
  };
}
