import { create } from 'zustand';

/** Tabs of the main page that others lead to, by their place in the bottom bar. */
export const HOME_TAB = 0;
export const EDITOR_TAB = 1;
export const TEMPLATES_TAB = 2;
export const TOOLBOX_TAB = 3;

export const useTabs = create<{ currentTab: number }>(() => ({ currentTab: HOME_TAB }));

export const selectTab = (index: number): void => {
  if (index !== useTabs.getState().currentTab) useTabs.setState({ currentTab: index });
};
