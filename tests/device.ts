import type { Page } from '@playwright/test';

const mac = { userAgent: 'Mozilla/5.0 (Macintosh; Intel Mac OS X 10_15_7)', maxTouchPoints: 0 };
const iPad = { ...mac, maxTouchPoints: 5 };
const iPhone = { ...iPad, userAgent: 'Mozilla/5.0 (iPhone; CPU iPhone OS 17_5 like Mac OS X)' };
const onHomeScreen = { ...iPhone, standalone: true };
const android = { ...iPad, userAgent: 'Mozilla/5.0 (Linux; Android 10; K) Chrome/126.0.0.0' };

const devices = { mac, iPad, iPhone, onHomeScreen, android };

/** Has the page take its browser for that of another device, whose sharing works, is missing or fails. */
export const imitate = (page: Page, device: keyof typeof devices, sharing: string) =>
  page.evaluate(
    ({ device, sharing }) => {
      const canShare = sharing === 'missing' ? undefined : () => true;
      const share = async () => {
        if (sharing !== 'works') throw new DOMException('', sharing);
      };
      const facts = { standalone: false, ...device, canShare, share };
      for (const [name, value] of Object.entries(facts)) {
        Object.defineProperty(navigator, name, { value, configurable: true });
      }
    },
    { device: devices[device], sharing },
  );
