import { useEditor } from '../editor';
import { CanvasAidsSection, SymmetrySection } from './drawingAids';
import { ToolboxPageRow } from './ToolboxPageRow';
import { ToolSection } from './ToolSection';
import { type Tool, toolSections, tools } from './tools';

interface Props {
  onTap: (tool: Tool) => void;
  /** Beside the canvas, a few lines can say more about it. */
  inEditor?: boolean;
}

/** The cards of both toolboxes: drawing aids, which change at once, and the tools. */
export function ToolCards({ onTap, inEditor }: Props) {
  // Nobody draws beside an open toolbox, so it needn't follow the canvas.
  const { canvas } = useEditor.getState();
  return (
    <>
      <SymmetrySection />
      <CanvasAidsSection />
      {Object.entries(toolSections).map(([section, look]) => (
        <ToolSection key={section} {...look}>
          {Object.values(tools)
            .filter((tool) => tool.section === section)
            .map((tool) => (
              <ToolboxPageRow
                key={tool.title}
                icon={tool.icon}
                title={tool.title}
                subtitle={(inEditor && tool.subtitleInEditor?.(canvas)) || tool.subtitle}
                tint={tool.tint}
                onTap={() => onTap(tool)}
              />
            ))}
        </ToolSection>
      ))}
    </>
  );
}
