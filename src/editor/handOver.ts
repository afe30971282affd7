import { create } from 'zustand';

export interface HandedTemplate {
  readonly name: string;
  readonly width: number;
  readonly height: number;
  readonly pixels: readonly (readonly number[])[];
}

/** A template on its way to the canvas. The editor takes it as soon as it can. */
export const useTemplateSelection = create<{ selectedTemplate?: HandedTemplate }>(() => ({}));

export const handOverTemplate = (selectedTemplate: HandedTemplate): void =>
  useTemplateSelection.setState({ selectedTemplate });

export const clearTemplateSelection = (): void =>
  useTemplateSelection.setState({ selectedTemplate: undefined });
