import {
  type CollisionDetection,
  closestCenter,
  DndContext,
  MouseSensor,
  TouchSensor,
  useSensor,
  useSensors,
} from "@dnd-kit/core";
import { rectSwappingStrategy, SortableContext, useSortable } from "@dnd-kit/sortable";
import { type ReactNode, useRef } from "react";
import { xInApp } from "./measure";
import { draw, type Style, styles } from "./styles";

interface SortableBlock {
  key: string;
  view: ReactNode;
  /** It can't be lifted. */
  fixed: boolean;
  /** No other block takes its place. */
  keepsPlace: boolean;
}

interface SortableBlocksProps {
  blocks: readonly SortableBlock[];
  size: { width: number; height: number };
  /** Milliseconds: of the press that lifts a block, of a move to another place, and of the drop. */
  times: { lift: number; move: number; drop: number };
  /** In place of a wiggle. */
  liftedStyle?: Style;
  onLift: (key: string) => void;
  /** The finger that holds a block has moved, to this far from the window's left edge. */
  onMove: (x: number) => void;
  onSwap: (lifted: string, other: string) => void;
  onDrop: () => void;
}

const SPOKEN = {
  screenReaderInstructions: { draggable: "" },
  announcements: {
    onDragStart: () => "已拿起",
    onDragOver: () => undefined,
    onDragEnd: () => "已放下",
    onDragCancel: () => "已放下",
  },
};

/** Equal blocks in rows. A long press lifts one, and over another one it asks to change places. */
export function SortableBlocks(props: SortableBlocksProps) {
  const { blocks, size, times, onLift, onMove, onSwap, onDrop } = props;
  const lifting = { activationConstraint: { delay: times.lift, tolerance: 8 } };
  const sensors = useSensors(useSensor(TouchSensor, lifting), useSensor(MouseSensor, lifting));
  const isLifted = useRef(false);
  // Over an empty place the nearest block is too far.
  const nearest: CollisionDetection = (all) =>
    closestCenter(all).filter(({ data }) => data?.value < size.width / Math.SQRT2);
  const drop = () => {
    isLifted.current = false;
    onDrop();
  };
  return (
    <DndContext
      sensors={sensors}
      autoScroll={false}
      accessibility={SPOKEN}
      collisionDetection={nearest}
      onDragStart={({ active }) => {
        isLifted.current = true;
        onLift(String(active.id));
      }}
      onDragOver={({ active, over }) =>
        over && over.id !== active.id && onSwap(String(active.id), String(over.id))
      }
      onDragEnd={drop}
      onDragCancel={drop}
    >
      <SortableContext items={blocks.map(({ key }) => key)} strategy={rectSwappingStrategy}>
        <div
          {...draw("box", look.rows)}
          onPointerMove={({ clientX }) => isLifted.current && onMove(xInApp(clientX))}
        >
          {blocks.map((block) => (
            <Block key={block.key} block={block} {...props} />
          ))}
        </div>
      </SortableContext>
    </DndContext>
  );
}

function Block({ block, size, times, liftedStyle }: SortableBlocksProps & { block: SortableBlock }) {
  const { setNodeRef, listeners, transform, transition, isDragging, isSorting } = useSortable({
    id: block.key,
    disabled: { draggable: block.fixed, droppable: block.keepsPlace },
    animateLayoutChanges: () => true,
    transition: { duration: times.move, easing: "ease" },
  });
  const place = {
    transform: transform ? `translate(${transform.x}px, ${transform.y}px)` : undefined,
    transition: isDragging
      ? undefined
      : (transition ?? (isSorting ? undefined : `transform ${times.drop}ms`)),
    zIndex: isDragging ? 1 : 0,
  };
  return (
    <div ref={setNodeRef} {...listeners} {...draw("box", [size, place])}>
      <div {...draw("box", [look.face, isDragging && (liftedStyle ?? look.wiggle)])}>{block.view}</div>
    </div>
  );
}

const look = styles({
  rows: { flexDirection: "row", flexWrap: "wrap" },
  face: { flex: 1 },
  wiggle: { animation: "wiggle .4s cubic-bezier(0.2, 2, 0.4, 1)" },
});
