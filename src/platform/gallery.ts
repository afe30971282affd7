import { isIPhoneOrIPad } from './device';
import { isFailure } from './failure';

/**
 * Lets the user choose a picture on the phone; nothing when they cancel. Chrome before 113 doesn't tell
 * of that, and nothing else does: some phones bring a picture long after the page is back in sight.
 */
export function pickImage(): Promise<File | undefined> {
  return new Promise((resolve) => {
    const input = document.createElement('input');
    input.type = 'file';
    input.accept = 'image/*';
    input.hidden = true;
    const finish = () => {
      input.remove();
      resolve(input.files?.[0]);
    };
    input.onchange = finish;
    input.oncancel = finish;
    // Some browsers forget an input that is in no page before the choice is made.
    document.body.append(input);
    input.click();
  });
}

/**
 * Gives a picture to the phone. Only the share sheet of iPhones and iPads can put it into the album,
 * others merely send it to someone. Everywhere else, and where sharing is refused, it is downloaded.
 * Tells which, or nothing when the user has cancelled.
 */
export async function saveToGallery(picture: Blob): Promise<'shared' | 'downloaded' | undefined> {
  const file = new File([picture], `bead_${Date.now()}.png`, { type: picture.type });
  // Browsers within other apps can't share files.
  if (isIPhoneOrIPad() && navigator.canShare?.({ files: [file] })) {
    try {
      await navigator.share({ files: [file] });
      return 'shared';
    } catch (error) {
      if (isFailure(error, 'AbortError')) return undefined;
      // On the home screen a download opens a preview without a way back. Most often the tap was only
      // too long ago.
      if ('standalone' in navigator && navigator.standalone) {
        throw new Error('请再导出一次试试');
      }
    }
  }
  download(file);
  return 'downloaded';
}

function download(file: File): void {
  const link = document.createElement('a');
  link.href = URL.createObjectURL(file);
  link.download = file.name;
  link.click();
  // The browser reads the file after the click; nothing tells when it has.
  setTimeout(() => URL.revokeObjectURL(link.href), 60_000);
}
