import { type ExpoWebGLRenderingContext, GLView } from 'expo-gl';
import { useEffect, useRef, useState } from 'react';
import { PixelRatio, StyleSheet } from 'react-native';

interface NoiseProps {
  /** Another number gives another picture. */
  seed: number;
}

/** Grey television static over its whole place. The phone's drawing library has no noise, its graphics chip does. */
export function Noise({ seed }: NoiseProps) {
  const [draw, setDraw] = useState<((seed: number) => void) | null>(null);
  const isThere = useRef(true);
  useEffect(() => {
    isThere.current = true;
    return () => {
      isThere.current = false;
    };
  }, []);
  useEffect(() => draw?.(seed), [draw, seed]);
  return (
    <GLView
      aria-hidden
      onContextCreate={(context) => isThere.current && setDraw(() => prepare(context))}
      style={StyleSheet.absoluteFill}
    />
  );
}

/** One triangle covers the whole view. */
const CORNERS = `
attribute vec2 corner;
void main() { gl_Position = vec4(corner, 0.0, 1.0); }`;

/** Random values on a grid and smooth steps between them, a little finer than the view's points. */
const STATIC = `
precision highp float;
uniform float seed;
uniform float density;
float chance(vec2 place) { return fract(sin(dot(place, vec2(12.9898, 78.233)) + seed * 3.7) * 43758.5453); }
void main() {
  vec2 place = gl_FragCoord.xy / density * 0.9;
  vec2 cell = floor(place);
  vec2 share = smoothstep(0.0, 1.0, fract(place));
  float low = mix(chance(cell), chance(cell + vec2(1.0, 0.0)), share.x);
  float high = mix(chance(cell + vec2(0.0, 1.0)), chance(cell + vec2(1.0, 1.0)), share.x);
  gl_FragColor = vec4(vec3(1.9 * mix(low, high, share.y) - 0.4), 1.0);
}`;

function prepare(gl: ExpoWebGLRenderingContext): (seed: number) => void {
  const program = gl.createProgram();
  for (const [type, source] of [
    [gl.VERTEX_SHADER, CORNERS],
    [gl.FRAGMENT_SHADER, STATIC],
  ] as const) {
    const shader = gl.createShader(type);
    if (!shader) return () => {};
    gl.shaderSource(shader, source);
    gl.compileShader(shader);
    gl.attachShader(program, shader);
  }
  gl.linkProgram(program);
  gl.useProgram(program);
  gl.bindBuffer(gl.ARRAY_BUFFER, gl.createBuffer());
  gl.bufferData(gl.ARRAY_BUFFER, new Float32Array([-1, -1, 3, -1, -1, 3]), gl.STATIC_DRAW);
  const corner = gl.getAttribLocation(program, 'corner');
  gl.enableVertexAttribArray(corner);
  gl.vertexAttribPointer(corner, 2, gl.FLOAT, false, 0, 0);
  gl.uniform1f(gl.getUniformLocation(program, 'density'), PixelRatio.get());
  const place = gl.getUniformLocation(program, 'seed');
  return (seed) => {
    gl.uniform1f(place, seed);
    gl.drawArrays(gl.TRIANGLES, 0, 3);
    gl.endFrameEXP();
  };
}
