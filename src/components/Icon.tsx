import * as drawings from './drawings';
import styles from './Icon.module.css';

export type IconName = keyof typeof drawings;

interface Props {
  name: IconName;
  size: number;
  color?: string;
}

/** A drawing of the standard icon font, in the colour of the text around it. */
export function Icon({ name, size, color }: Props) {
  return (
    <span
      data-icon={name}
      className={styles.icon}
      style={{ fontSize: size, color }}
      aria-hidden="true"
      // biome-ignore lint/security/noDangerouslySetInnerHtml: a file of ours, put in when building
      // biome-ignore lint/performance/noDynamicNamespaceImportAccess: the app uses them all
      dangerouslySetInnerHTML={{ __html: drawings[name] }}
    />
  );
}
