import { t } from "../../script/texts/fixed/listing";
import { pictureAddress } from "../products/pictures";
import type { Block } from "./blocks";
import { isWebAddress } from "./links";
import "./content.css";

interface CmsBlockProps {
  block: Block;
  /** Where the whole picture leads; "" for nowhere. */
  target: string;
  onOpen: (link: string) => void;
}

/** A picture at the full width of its place, and the links on it. */
export function CmsBlock({ block: { name, picture, zones }, target, onOpen }: CmsBlockProps) {
  const label = name || t.offer;
  return (
    <div class="cms-block">
      <img src={isWebAddress(picture) ? picture : pictureAddress(picture)} alt="" />
      {target && <button type="button" aria-label={label} onClick={() => onOpen(target)} />}
      {zones.map(({ link, left, top, width, height }, index) => (
        <button
          key={`${left},${top}`}
          type="button"
          aria-label={`${label} ${index + 1}`}
          style={{ left: `${left}px`, top: `${top}px`, width: `${width}px`, height: `${height}px` }}
          onClick={() => onOpen(link)}
        />
      ))}
    </div>
  );
}
