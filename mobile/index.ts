import '#/platform/engine/mendEngine';
import '#/app/entry';
