import { useEffect, useState } from 'react';
import { ErrorBoundary } from '../../app/ErrorBoundary';
import { PixelButton } from '../../components/PixelButton';
import { openAppLink, openOutside, parseAddress } from '../../platform/links';
import { log } from '../../platform/log';
import { Agreement } from './Agreement';
import { PageHeader } from './PageHeader';
import styles from './SimpleWebViewPage.module.css';
import { webNavigationPolicy } from './webNavigation';

interface WebPage {
  title: string;
  url: string;
}

/** Shows a web page inside the app, or says where else it opens. */
export function SimpleWebViewPage(first: WebPage) {
  const [followed, follow] = useState<WebPage>();
  const { title, url: address } = followed ?? first;
  const url = parseAddress(address)?.href ?? address;
  const place = webNavigationPolicy(url);
  useEffect(() => {
    const stays = place === 'agreement' || place === 'frame';
    log(`${stays ? 'allowing' : 'blocking'} navigation to ${url}`);
    if (place === 'app') openAppLink(url);
  }, [place, url]);
  return (
    <div className={styles.page}>
      <PageHeader title={title} />
      {place === 'agreement' ? (
        <ErrorBoundary key={url}>
          <Agreement url={url} follow={follow} />
        </ErrorBoundary>
      ) : place === 'frame' ? (
        <WebView title={title} url={url} />
      ) : (
        <Elsewhere place={place} url={url} />
      )}
    </div>
  );
}

function WebView({ title, url }: WebPage) {
  const isOurs = new URL(url).origin === location.origin;
  return (
    <>
      <iframe
        className={styles.frame}
        title={title}
        src={url}
        // With scripts, a page of our own could reach the app around it.
        sandbox={`allow-same-origin allow-popups allow-popups-to-escape-sandbox ${
          isOurs ? '' : 'allow-scripts allow-forms allow-top-navigation-to-custom-protocols'
        }`}
      />
      {/* A page that refuses to be framed stays empty, as a PDF may, and nobody is told. */}
      <footer className={styles.outside}>
        页面没有出现？
        <button type="button" onClick={() => openOutside(url)}>
          在浏览器中打开
        </button>
      </footer>
    </>
  );
}

function Elsewhere({ place, url }: { place: 'app' | 'browser' | 'nowhere'; url: string }) {
  if (place === 'nowhere') return <p className={styles.note}>这个地址打不开</p>;
  const open = () => (place === 'app' ? openAppLink(url) : openOutside(url));
  return (
    <div className={styles.note}>
      <p>{place === 'app' ? '这个链接要用手机里的其他应用打开' : '这个页面要在浏览器中打开'}</p>
      <PixelButton label="打开" onTap={open} />
    </div>
  );
}
